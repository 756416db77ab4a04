/*
 * Checks small rule functions that turn plain values into an answer, from version order and
 * request codes to the weekly reset. Cases about wording run on TextRules, because the texts need
 * Localization to be set up first. Odd input is expected to give a fixed default, not an error.
 */
#include "game/data/rules/Calendar.h"
#include "game/data/rules/Icons.h"
#include "game/data/rules/ServerErrors.h"
#include "game/data/rules/Versions.h"
#include "game/economy/SkillTexts.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/localization/TimeUnits.h"
#include "game/framework/time/GameTimer.h"

#include <gtest/gtest.h>

using DefsValue::E_SkillEffectType;

namespace {
/// What the game says, in English.
class TextRules : public testing::Test {
protected:
    TextRules() { Localization::Instance().Init(); }
};
} // namespace

TEST(Rules, OnlyANewerVersionOfThreeNumbersIsNewer) {
    for (const char* newer : {"1.0.1", "1.0.10", "1.10.0", "2.0.0"})
        EXPECT_TRUE(DefsFunc::IsNewer(newer, "1.0.0")) << newer;
    for (const char* other : {"1.0.0", "0.99.99", "1.2", "", "2.x.0", "9.9.9.9", "99999999999999999999.0.0"})
        EXPECT_FALSE(DefsFunc::IsNewer(other, "1.0.0")) << other;
}

TEST(Rules, ARequestHasItsCodeByItsExactName) {
    EXPECT_EQ(DefsFunc::GetApiErrorCode("login"), "S_0013");
    EXPECT_EQ(DefsFunc::GetApiErrorCode("ver/check"), "S_0059");
    EXPECT_EQ(DefsFunc::GetApiErrorCode("Login"), "S_0000");
}

TEST_F(TextRules, TimeIsToldInItsLargestUnits) {
    constexpr int64_t hour = 3600, day = 24 * hour;
    // What is left below the second unit is cut off, not rounded up, so the 59 seconds do not
    // show.
    EXPECT_EQ(timeText(day + 23 * hour + 59, TimeStyle::TwoUnits), "1d 23h");
    EXPECT_EQ(timeText(59 * 60 + 59, TimeStyle::TwoUnits), "59m 59s");
    EXPECT_EQ(timeText(-3, TimeStyle::TwoUnits), "0s");
    EXPECT_EQ(timeText(hour, TimeStyle::ThreeUnits), "1h 0m 0s");
    EXPECT_EQ(timeText(day + 23 * hour, TimeStyle::OneUnit), "1d");
    // 125 seconds are 2m 5s. TwoUnits keeps the unit next to the days even at 0, while Length
    // passes over the empty hours to the minutes.
    EXPECT_EQ(timeText(day + 125, TimeStyle::TwoUnits), "1d 0h");
    EXPECT_EQ(timeText(day + 125, TimeStyle::Length), "1d 2m");
    EXPECT_EQ(timeText(100 * hour, TimeStyle::Clock), "100:00:00");
    EXPECT_EQ(timeText(3725, TimeStyle::Minutes), "62:05");
}

TEST_F(TextRules, EachSkillHasItsOwnMeasure) {
    struct Case {
        E_SkillEffectType type;
        double value;
        const char* next;
    };
    // A half goes to the even neighbour: 12.5 becomes 12, 37.5 becomes 38 and 2.5 becomes 2.
    for (const Case& c : {Case{E_SkillEffectType::DecreaseInviteTravelerFee, 0.125, "+12%"},
                          Case{E_SkillEffectType::DecreaseInviteTravelerFee, 0.375, "+38%"},
                          Case{E_SkillEffectType::IncreaseOfflineRewardMaxTime, 5400, "+30m"},
                          Case{E_SkillEffectType::GetDia, 2.5, "×2"}, Case{E_SkillEffectType::GetRecipe, 3, ""}})
        EXPECT_EQ(DefsFunc::GetSkillEffectNextValue(c.type, c.value).text(), c.next);
}

TEST(Rules, TheWeekBeginsOnTheNextMonday) {
    constexpr double day = 86400, monday = 4 * day; // 5 January 1970
    // Monday at midnight already belongs to the new week, so its reset is seven days on and not
    // that same moment.
    for (double now : {monday, monday + 5 * day + 7, monday + 6.9 * day}) {
        clocks().play(now);
        GameTimer::Instance().StartLocalTime();
        EXPECT_EQ(DefsFunc::GetNextResetTime(), monday + 7 * day) << now / day;
    }
}

TEST(Rules, NoGradeLooksLikeTheLowest) {
    EXPECT_EQ(DefsFunc::GetDecoGradeConvertString(5), "SS");
    for (int none : {0, 6, -1}) EXPECT_EQ(DefsFunc::GetDecoGradeConvertString(none), "C");
}
