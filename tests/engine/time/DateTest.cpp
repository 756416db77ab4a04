/*
 * Checks how dates are read from text and how seconds since 1970 turn into calendar dates, in UTC
 * and in the zone of the device. The zone test changes the TZ variable of the whole process and
 * removes it at its end.
 */
#include "engine/time/Date.h"

#include <cstdlib>
#include <gtest/gtest.h>

using namespace engine;

TEST(DateTest, ReadsTheFormsThatServersWrite) {
    const double afternoon = 1772719629; // on 5 March 2026, at 14:07:09
    // An offset is subtracted: 23:07:09 at +09:00 and 10:37:09 at -03:30 are both 14:07:09 in UTC.
    // Fractions of a second are dropped, and 12:00 am is midnight.
    const std::pair<const char*, std::optional<double>> cases[] = {
        {"2026-03-05 14:07:09", afternoon},
        {" 2026-03-05T14:07:09.123Z", afternoon},
        {"2026-03-05T23:07:09+09:00", afternoon},
        {"2026/3/5 10:37:09 -03:30", afternoon},
        {"3/5/2026 2:07:09 PM", afternoon},
        {"03/05/2026 12:00 am", 1772668800},
        {"3/5/2026", 1772668800},
        {"1969-12-31 23:59:59", -1},
        {"2026-02-29", std::nullopt},
        {"13/1/2026", std::nullopt},
        {"2026-03-05 24:00", std::nullopt},
        {"2026-03-05 14:07 o'clock", std::nullopt},
        {"soon", std::nullopt},
        {"", std::nullopt},
    };
    for (auto& [text, wanted] : cases) EXPECT_EQ(parseDate(text), wanted) << text;
}

TEST(DateTest, KnowsTheTimeWhereTheDeviceIs) {
    setenv("TZ", "Europe/Berlin", true);
    tzset();
    const double summer = 1783166400; // noon of 4 July 2026 in UTC
    EXPECT_EQ(utcDate(summer), (Date{2026, 7, 4, 12, 0, 0}));
    EXPECT_EQ(localDate(summer), (Date{2026, 7, 4, 14, 0, 0}));
    EXPECT_EQ(parseDate("2026-07-04 14:00", Zone::Local), summer);
    // A zone written in the text wins over the one passed in.
    EXPECT_EQ(parseDate("2026-07-04 12:00Z", Zone::Local), summer);
    // Rounds down, not towards zero, which would give 1970.
    EXPECT_EQ(utcDate(-0.5), (Date{1969, 12, 31, 23, 59, 59}));
    setenv("TZ", "Asia/Tokyo", true); // and there it has flown with the player
    // Nothing called tzset() after the change, so localDate must notice the new zone itself.
    EXPECT_EQ(localDate(summer).hour, 21);
    unsetenv("TZ");
    tzset();
}
