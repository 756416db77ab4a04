/*
 * Checks that a ServerCheckData is in force from its start, inclusive, to its end, exclusive,
 * whatever time zone the two are written in.
 */
#include "game/net/ServerCheckData.h"

#include <gtest/gtest.h>

using DataObject::ServerCheckData;

TEST(ServerCheckDataTest, IsInForceFromItsStartUntilItsEnd) {
    const double noon = 1772712000; // of 5 March 2026 in UTC
    struct Case {
        const char *start, *end;
        bool inForce;
    };
    // In the second case 21:00 at +09:00 is noon in UTC, so it has just begun. An end before the
    // start or one that can't be read means not in force.
    for (const Case& c : std::initializer_list<Case>{{"2026-03-05T12:00:00Z", "2026-03-05T13:00:00Z", true},
                                                     {"2026-03-05T21:00:00+09:00", "2026-03-05T12:00:01Z", true},
                                                     {"2026-03-05T11:00:00Z", "2026-03-05T12:00:00Z", false},
                                                     {"2026-03-05T12:00:01Z", "2026-03-05T13:00:00Z", false},
                                                     {"2026-03-05T13:00:00Z", "2026-03-05T11:00:00Z", false},
                                                     {"2026-03-05T11:00:00Z", "whenever", false}})
        EXPECT_EQ((ServerCheckData{.start_time = c.start, .end_time = c.end}).IsInForce(noon), c.inForce)
            << c.start << " to " << c.end;
}
