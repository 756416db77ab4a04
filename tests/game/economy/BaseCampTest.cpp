/*
 * Checks how the base camp and its talents rise and what they are worth. Tests set rows, constants
 * or saved levels first and then call Init, which makes the camp take them up. Paying goes through
 * the shared money, so balances show whether a step was really taken.
 */
#include "game/data/tables/EnvironmentLevelData.h"
#include "game/economy/Formulas.h"
#include "game/economy/screens/TalentSlot.h"
#include "game/framework/localization/Localization.h"
#include "tests/game/economy/EconomyTest.h"

using BaseCampTest = EconomyTest;

TEST_F(BaseCampTest, HeartsRaiseItUntilItsTableEnds) {
    // The need of 200.9 counts as 200: 199 hearts are too few, and 200 are enough and leave 0.
    GivenRows<CSVData::EnvironmentLevelData> levels(
        "id,level,need_heart_for_next_level,area_id\n1,0,200.9,1\n2,1,500,2\n");
    constants.product_bonus_scale_by_envirionment_level = 2;
    camp.Init();
    money.AddHeart(199, true);
    EXPECT_FALSE(camp.LevelUpEnvLevel());
    money.AddHeart(1, true);
    EXPECT_FALSE(camp.CanLevelUp()) << "its area is closed";
    TravelElement& first = area(1, 1);
    EXPECT_TRUE(camp.CanLevelUp());
    EXPECT_TRUE(camp.LevelUpEnvLevel());
    EXPECT_EQ(money.GetTotalHeart(), 0);
    EXPECT_EQ(player.BaseCamp.envLevel, 1);
    EXPECT_EQ(first.GetLevelUpgradeProduct(1), 200);
    // Level 1 has a row, but no level follows it, so its need of 500 is not asked for.
    EXPECT_TRUE(camp.IsMaxEnvLevel());
}

TEST_F(BaseCampTest, IsAtItsHighestWithoutARowOrAnArea) {
    GivenRows<CSVData::EnvironmentLevelData> levels(
        "id,level,need_heart_for_next_level,area_id\n1,0,1,99\n2,1,2,1\n3,2,3,1\n");
    // Level 0 names area 99, which does not exist, and level 7 has no row. Both count as the
    // highest, so the camp does not wait for something that cannot come.
    for (auto [level, isMax] : {std::pair{1, false}, {0, true}, {7, true}}) {
        player.BaseCamp.envLevel = level;
        camp.Init();
        EXPECT_EQ(camp.IsMaxEnvLevel(), isMax) << level;
    }
    // The camp is still at level 7 from the last round and falls back to the need of the last row.
    EXPECT_EQ(camp.NeedHeart(), 3);
}

TEST_F(BaseCampTest, ATalentTakesItsConditionAndItsFee) {
    player.BaseCamp.envLevel = 2;
    camp.Init();
    TalentElement& gold = *camp.GetTalentElement(Talent::IncreaseProductGold);
    int arrived = 0;
    auto levelAfterTrying = [&] {
        gold.LevelUp([&] { arrived++; });
        return gold.Level();
    };
    EXPECT_EQ(levelAfterTrying(), 1) << "the first is free";
    // The second level costs 10: 9 rubies are refused, and 100 leave 90. The callback runs only
    // when a level was gained, so it counts 2.
    money.AddFreeRuby(9, true);
    EXPECT_EQ(levelAfterTrying(), 1);
    money.AddFreeRuby(91, true);
    EXPECT_EQ(levelAfterTrying(), 2);
    EXPECT_EQ(levelAfterTrying(), 2) << "the third needs a higher camp";
    EXPECT_EQ(money.GetTotalRuby(), 90);
    EXPECT_EQ(arrived, 2);
    EXPECT_EQ(player.GetLocalTalentData(Talent::IncreaseProductGold)->level, 2);
}

TEST_F(BaseCampTest, BonusLevelsCountForTheValueAloneAndMayPassTheirCapOnce) {
    constants.talent_max_Level = 10;
    camp.Init();
    TalentElement& offline = *camp.GetTalentElement(Talent::IncreaseOfflineReward);
    camp.TalentLevelUp(int(Talent::IncreaseOfflineReward), 9);
    // -1 stands for all talents. This one goes from 9 to 12, past the cap of 10, and the second
    // call adds nothing more to it, while the heart talent goes from 3 to 6.
    camp.TalentLevelUp(-1, 3);
    camp.TalentLevelUp(-1, 3);
    EXPECT_EQ(offline.TotalLevel(), 12);
    EXPECT_EQ(camp.GetTalentElement(Talent::IncreaseProductHeart)->TotalLevel(), 6);
    EXPECT_FALSE(offline.IsMaxLevel());
    EXPECT_EQ(player.BaseCamp.TalentAccumulationLevel, 0);
    EXPECT_EQ(CSVDataManager::Instance().GetOffLineRewardMaxTime(), 10800 + 12 * 900);
    EXPECT_EQ(money.GetBaseHeartProduct(), 13); // 10 × 1.05 ^ 6
}

TEST_F(BaseCampTest, TalentsGrowEachInTheirWay) {
    EXPECT_EQ(Formulas::talentValue(Talent::IncreaseProductGold, 0), 0);
    // Three ways to grow: 1.05 ^ 2 = 1.1025, 0.98 ^ 2 = 0.9604, and 3 × 0.1 = 0.3.
    EXPECT_NEAR(Formulas::talentValue(Talent::IncreaseProductGold, 2), 1.1025, 1e-6);
    EXPECT_NEAR(Formulas::talentValue(Talent::DiscountAreaUpgradeFee, 2), 0.9604, 1e-6);
    EXPECT_NEAR(Formulas::talentValue(Talent::IncreaseGoldGiftReward, 3), 0.3, 1e-6);
}

TEST_F(BaseCampTest, ADiscountIsToldWithOneDecimalAtMost) {
    Localization::Instance().Init();
    constants.reduce_fee_bonus_scale_by_talent_level = 0.02f;
    // The discount is what remains to 1: level 2 gives 1 - 0.9604, or 3.96%, told as 4%, and level
    // 4 gives 7.76%, told as 7.8%.
    for (auto [level, percent] : {std::pair{0, ": 0%"}, {1, ": 2%"}, {2, ": 4%"}, {4, ": 7.8%"}}) {
        player.SaveLocalTalentData(Talent::DiscountAreaUpgradeFee, level, 0);
        // The level was saved past the camp, so it has to be set up again to read it.
        camp.Release();
        camp.Init();
        std::string told = TalentSlot::DescOf(*camp.GetTalentElement(Talent::DiscountAreaUpgradeFee)).text();
        EXPECT_TRUE(told.ends_with(percent)) << told;
    }
}
