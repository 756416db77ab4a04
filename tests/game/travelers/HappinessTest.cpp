/*
 * Checks how gifts become happiness points and levels, and what follows from them: bonuses, places
 * for accessories, hairballs and letters that pay. The fixture stocks 1000 acorns and replaces the
 * level table by one with small steps; without a skill an acorn is worth one point. Tests change
 * constants before start(), then give to traveler 1 and read its record, the inventory and the
 * money.
 */
#include "game/data/tables/HappyLevelData.h"
#include "game/travelers/Letters.h"
#include "tests/game/travelers/RosterTest.h"

namespace {

constexpr int acorn = 10001, cookie = 10016, fluff = 10014;

class HappinessTest : public RosterTest {
protected:
    HappinessTest() { items.AddMaterialItem(acorn, 1000, false); }
    // Looks the traveler up at each call, so it needs start() to have run.
    HappinessLevel& happiness() { return travelers.GetActor(1)->HappinessLevel(); }

    // Levels 0 and 1 take 50 points each, level 2 takes 100, and those after it one point each.
    // Level 7 is the last.
    GivenRows<CSVData::HappyLevelData> levels{"id,level,exp_for_next_level\n1,0,50\n2,1,50\n3,2,100\n4,3,1\n5,4,1\n"
                                              "6,5,1\n7,6,1\n8,7,1\n"};
};

} // namespace

TEST_F(HappinessTest, OneGiftMayPassSeveralLevelsAndTheLastTakesNoMore) {
    start();
    happiness().GiftMaterial(acorn, 140);
    // 140 points pay for two levels of 50 and leave 40.
    EXPECT_EQ(record(1).hlv, 2);
    EXPECT_EQ(record(1).hexp, 40);
    EXPECT_EQ(player.Traveler.HappyAccumulationLevel, 2);
    EXPECT_TRUE(record(1).IsOpenAcc(AttachPivotType::Head));
    EXPECT_FALSE(record(1).IsOpenAcc(AttachPivotType::Back));
    EXPECT_NEAR(travelers.GetHappinessBonus(), std::pow(constants.happiness_bonus_scale_by_happiness_level, 2), 1e-6);

    // 40 and 100 make 140 points: 100 lead to level 3 and four more to level 7, the last. The 60
    // acorns given after that are used up but add no points.
    happiness().GiftMaterial(acorn, 100);
    const int left = record(1).hexp;
    happiness().GiftMaterial(acorn, 60);
    EXPECT_EQ(record(1).hlv, 7);
    EXPECT_EQ(record(1).hexp, left);
    EXPECT_EQ(items.GetItemCount(acorn), 700);
    // More than the 700 in stock, none and a negative number are all refused without taking
    // anything.
    for (int count : {701, 0, -5}) happiness().GiftMaterial(acorn, count);
    EXPECT_EQ(items.GetItemCount(acorn), 700);
}

TEST_F(HappinessTest, ASkillAddsPointsButNoHairballs) {
    constants.hairball_drop_term = 20;
    constants.hairball_drop_rate = 1;
    start();
    skill(Effect::Increase_Happy_Point, 0.5f);
    record(1).hdropPt = 15;
    int told = 0;
    happiness().GiftMaterial(acorn, 30, {}, [&](int count) { told = count; });
    // The skill makes 45 points of 30 acorns, but hairballs count the acorns: 15 and 30 make 45,
    // which is two hairballs at 20 each and 5 left. Counting points would give three.
    EXPECT_EQ(record(1).hexp, 45);
    EXPECT_EQ(record(1).hdropPt, 5);
    EXPECT_EQ(told, 2);
    EXPECT_EQ(items.GetItemCount(fluff), 2);
}

TEST_F(HappinessTest, WhatAnAbilityAddsIsCutToWholePoints) {
    start();
    skill(Effect::Increase_Happy_Point, 0.1f);
    // With a tenth more, 1 acorn gives 1.1 and 9 give 9.9, both cut down; 10 give a full 11.
    for (auto [acorns, points] : {std::pair{1, 1}, {9, 9}, {10, 11}}) {
        record(1).hexp = 0;
        happiness().GiftMaterial(acorn, acorns);
        EXPECT_EQ(record(1).hexp, points);
    }
}

TEST_F(HappinessTest, ACookieFillsItUpForAWhileButOnlyForCookies) {
    start();
    items.AddMaterialItem(cookie, 3, false);
    // Two cookies remain, so the refusal below isn't for lack of them.
    happiness().GiftMaterial(cookie, 1);
    EXPECT_FALSE(happiness().IsGiftable(cookie, 1));
    EXPECT_TRUE(happiness().IsGiftable(acorn, 1));
    GameTimer::Instance().StartServerTime("2026-03-05 12:11:00");
    EXPECT_TRUE(happiness().IsGiftable(cookie, 1));
}

TEST_F(HappinessTest, ThePlayerIsPointedAtWhomTheGiftsWouldRaise) {
    start();
    // 49 acorns are left, one short of the first level, until the single point below makes up for
    // it.
    items.RemoveMaterialItem(acorn, 951);
    EXPECT_FALSE(happiness().IsLevelUpPossible());
    record(1).hexp = 1;
    EXPECT_TRUE(happiness().IsLevelUpPossible());
    travelers.SetHidden(1, true);
    EXPECT_FALSE(happiness().IsLevelUpPossible());
}

TEST_F(HappinessTest, ALetterPaysOnceAndOnlyWhenItWasWritten) {
    start();
    auto& fox = *travelers.GetActor(1);
    EXPECT_FALSE(Letters::open(fox, 1));
    happiness().GiftMaterial(acorn, 100);
    // The guest is at level 2. Only the first opening of letter 1 pays: the second is a repeat,
    // letter 3 isn't written yet, and 0 and 99 don't exist.
    for (int level : {1, 1, 3, 0, 99}) Letters::open(fox, level);
    EXPECT_EQ(money.GetTotalRuby(), row(1).letter_1_reward_count);
    EXPECT_TRUE(travelers.IsTravelerLetterAlarm(fox));
    EXPECT_TRUE(Letters::open(fox, 2));
    EXPECT_EQ(items.GetItemCount(row(1).letter_2_reward_value), 1);
    EXPECT_FALSE(travelers.IsTravelerLetterAlarm(fox));
}

TEST_F(HappinessTest, APlanFromALetterThatWasReadComesBack) {
    for (int id : {1, 2}) player.SaveLocalTravelerData(id, row(id)).hlv = 4;
    // Index 3 is the fourth letter. Both travelers have reached its level, but only this one has
    // read it.
    record(1).letters[3] = 1;
    start();
    EXPECT_EQ(items.GetItemCount(row(1).letter_4_reward_value), 1);
    EXPECT_EQ(items.GetItemCount(row(2).letter_4_reward_value), 0);
}
