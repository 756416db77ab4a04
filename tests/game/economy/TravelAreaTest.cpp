/*
 * Follows travel areas through opening, rising and earning. area(id, level) sets one up at a given
 * level, with 0 for one that is still closed. The elements take their price from money and the bag
 * and write levels and gold back to the save, so the tests compare balances exactly to show that a
 * refusal takes nothing.
 */
#include "tests/game/economy/EconomyTest.h"

using TravelAreaTest = EconomyTest;

TEST_F(TravelAreaTest, OnlyTheNextCanBeOpenedAndTheFirstIsFree) {
    TravelElement &first = area(1, 0), &second = area(2, 0);
    EXPECT_TRUE(first.IsUpgradeAble());
    EXPECT_FALSE(second.IsView());
    // With the fee for the second area at hand, its refusal can't be for lack of gold: the first
    // isn't open yet.
    money.AddGold(second.GetOpenFee(), true);
    EXPECT_FALSE(second.OpenTravel(0));
    // Raising a level doesn't open a closed area, even one that could be opened.
    EXPECT_FALSE(first.UpgradeLevel());
    EXPECT_TRUE(first.OpenTravel(0));
    EXPECT_FALSE(first.OpenTravel(0));
    EXPECT_EQ(money.GetTotalGold(), second.GetOpenFee());
    EXPECT_EQ(player.GetLocalTravelAreaLevel(1), 1);
}

TEST_F(TravelAreaTest, TakesGoldAndMaterialTogetherOrRubiesOrNothing) {
    constexpr int material = 10002, reward = 38001;
    InventoryController& bag = *InventoryController::Instance();
    struct Case {
        int goldMissing, materials, rubies, offeredRubies;
        bool opens;
    };
    // One gold or one material short is refused. Offered rubies replace both and aren't a last
    // resort: with 19 of 20 it stays closed although gold and material would do, and with 20 it
    // opens without them.
    for (const Case& c : {Case{1, 5, 0, 0, false}, Case{0, 4, 0, 0, false}, Case{0, 5, 0, 0, true},
                          Case{0, 5, 19, 20, false}, Case{1, 0, 20, 20, true}}) {
        // Area 8 has to be open before 9 can be.
        player.SaveLocalTravelData(8, 1);
        TravelElement& ninth = area(9, 0);
        BigInteger gold = ninth.GetOpenFee() - c.goldMissing;
        player.User.gold = gold.toText();
        player.User.freeCash = std::to_string(c.rubies);
        money.Init();
        // The bag keeps its content from case to case, so it is emptied before the new amount goes
        // in.
        bag.RemoveItem(material, bag.GetItemCount(material));
        bag.AddItem(material, c.materials, false);
        int rewards = bag.GetItemCount(reward);

        EXPECT_EQ(ninth.OpenTravel(c.offeredRubies), c.opens);
        bool tookGold = c.opens && !c.offeredRubies;
        EXPECT_EQ(money.GetTotalLocalGold(), tookGold ? 0 : gold);
        EXPECT_EQ(bag.GetItemCount(material), tookGold ? 0 : c.materials);
        EXPECT_EQ(money.GetTotalRuby(), c.opens ? 0 : c.rubies);
        // The bool adds 1 or 0: an opening brings one reward, whichever way it was paid.
        EXPECT_EQ(bag.GetItemCount(reward), rewards + c.opens);
    }
}

TEST_F(TravelAreaTest, PaysOneTermATickAndKeepsTheRest) {
    TravelElement& first = area(1, 1); // 100 gold in 5 seconds
    // One call pays at most one term of 5 seconds: 4 + 8 = 12 pays once and leaves 7, the next
    // call pays again and leaves 2, which isn't enough until 3 more arrive.
    for (auto [seconds, gold] : {std::pair{4.f, 0}, {8.f, 100}, {0.f, 200}, {0.f, 200}, {3.f, 300}}) {
        first.Update(seconds);
        EXPECT_EQ(money.GetTotalGold(), gold);
    }
    EXPECT_EQ(player.User.gold, "300");
}

TEST_F(TravelAreaTest, TotalsCountWhatIsOpen) {
    constants.adj_gold_second_rate = 0.25f;
    for (auto [id, level] : {std::pair{1, 1}, {2, 1}, {3, 0}}) area(id, level);
    // 49 * 1.25 = 61.25, and the fraction is dropped. The closed third area adds nothing.
    EXPECT_EQ(money.GetGoldPerSecond(), 61); // 20 and 29, and a quarter of both
}

TEST_F(TravelAreaTest, RisesForItsFeeUpToTheCap) {
    constants.area_level_max = 2;
    TravelElement &first = area(1, 1), &second = area(2, 1);
    // Both are at level 1, and the earlier one is taken.
    EXPECT_EQ(areas.GetLeastTravelElement().get(), &first);
    money.AddGold(first.GetLevelUpgradeFee() - 1, true);
    EXPECT_FALSE(first.UpgradeLevel());
    // One short of the fee before, the purse now holds the fee and 1000 more, which is what must
    // remain.
    money.AddGold(1001, true);
    EXPECT_TRUE(first.UpgradeLevel());
    EXPECT_FALSE(first.UpgradeLevel());
    EXPECT_EQ(money.GetTotalGold(), 1000);
    EXPECT_EQ(player.GetLocalTravelAreaLevel(1), 2);
    areas.UpdateTravelAreaCalcInfo();
    EXPECT_EQ(areas.GetLeastTravelElement().get(), &second);
    // A level beyond the cap is cut to it when the area is set up.
    EXPECT_EQ(area(1, 1'000'000'000).GetLevel(), 2) << "whatever a spoiled save says";
}
