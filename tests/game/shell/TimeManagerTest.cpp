/*
 * Checks how a count of seconds becomes text, either as the largest localized units or as bare
 * numbers with colons. The expected words come from the localized texts, which have to be
 * initialised before the first comparison.
 */
#include "game/framework/time/TimeManager.h"

#include "game/framework/localization/Localization.h"

#include <gtest/gtest.h>

TEST(TimeManager, WritesDurations) {
    Localization& texts = Localization::Instance();
    texts.Init();
    auto unit = [&](const char* name, int amount) {
        return texts.GetLocalTextFormat(std::string("local_time_") + name, {std::to_string(amount)});
    };
    const TimeManager& time = TimeManager::Instance();
    EXPECT_EQ(time.GetTimeStringCombine(90061, 2), unit("day", 1) + " " + unit("hour", 1));
    // 125 seconds are 2 minutes and 5 seconds: the empty hour is skipped and takes neither of the
    // two places.
    EXPECT_EQ(time.GetTimeStringCombine(86400 + 125, 2), unit("day", 1) + " " + unit("min", 2));
    EXPECT_EQ(time.GetTimeStringCombine(7200, 2), unit("hour", 2) + " ");
    EXPECT_EQ(time.GetTimeStringCombine(0, 2), "");
    EXPECT_EQ(time.GetTimeStringCombineOnlyNumber(360000), "100:00:00");
    EXPECT_EQ(time.GetTimeStringCombineOnlyNumberByMinuteSecond(3725), "62:05");
    texts.object().destroyNow();
}
