/*
 * Covers areas, talents, accumulated counts, places, crafts and the marks for new items. The tests
 * set a value, set it again or lower it, and look at the totals and lists that the save keeps
 * beside it. Quests use these totals, so repeating a call must not raise them.
 */
#include "game/data/tables/CraftData.h"
#include "game/data/tables/CraftSlotData.h"
#include "tests/game/state/StateTest.h"

using namespace CSVData;

namespace {
class SavedWorldTest : public StateTest {};
} // namespace

TEST_F(SavedWorldTest, LevelsAreCountedForQuests) {
    using enum DefsValue::E_BaseCampTalentType;
    player.SaveLocalTravelData(1, 4);
    player.SaveLocalTravelData(3, 2);
    EXPECT_EQ(player.Travel.TravelAccumulationLevel, 6);
    // The highest open area counts, even though area 2 was never opened. A level of 0 closes an
    // area and takes its levels off the total: 6 - 2 = 4.
    EXPECT_EQ(player.Travel.GetLastOpenedArea(), 3);
    player.SaveLocalTravelData(3, 0);
    EXPECT_FALSE(player.IsOpenedArea(3));
    EXPECT_EQ(player.Travel.TravelAccumulationLevel, 4);

    // Saving level 5 twice leaves the total at 5, so it follows the levels and does not add up the
    // calls.
    for (int i = 0; i < 2; i++) player.SaveLocalTalentData(IncreaseProductGold, 5, 1);
    EXPECT_EQ(player.BaseCamp.TalentAccumulationLevel, 5);
    EXPECT_FALSE(player.GetLocalTalentData(IncreaseProductHeart));

    // Accessory 20005 goes from 2 to 5 and down to 1. The total counts what was gained, 2 + 3 = 5,
    // and does not fall again. Item 10001 counts for neither total, and 50001 counts as a costume.
    for (auto [id, count] : {std::array{20005, 2}, {20005, 5}, {20005, 1}, {10001, 9}, {50001, 1}})
        player.UpdateInventoryData(id, count);
    EXPECT_EQ(player.Inventory.AccessoryAccumulationCount, 5);
    EXPECT_EQ(player.Inventory.CostumeAccumulationCount, 1);
}

TEST_F(SavedWorldTest, ClosesTheLastAreaButNeverTheFirst) {
    for (int id : {1, 2, 3}) player.SaveLocalTravelData(id, 1);
    // Area 3 keeps no level and is closed, so the first deletion has to reach area 2. The second
    // finds only area 1 and leaves it.
    player.SaveLocalTravelData(3, 0);
    for (int i = 0; i < 2; i++) {
        player.DeleteTravelAreaData();
        EXPECT_TRUE(player.IsOpenedArea(1) && !player.IsOpenedArea(2));
    }
}

TEST_F(SavedWorldTest, APlaceWhereNobodyCanStopIsKeptOnce) {
    player.SaveLocalTravelUnusableWanderingData(1, 2, 3, {9, 9, 9});
    // The same three ids again, so the position is replaced. It is rounded to hundredths, and a
    // half goes to the even digit: 2.125 becomes 2.12 and 2.375 becomes 2.38.
    player.SaveLocalTravelUnusableWanderingData(1, 2, 3, {2.125f, 2.375f, -0.125f});
    EXPECT_EQ(player.Wandering.UnusableWanderingList.size(), 1u);
    EXPECT_EQ(player.GetLocalTravelUnusableWanderingData(1, 2, 3)->position, (Vec3{2.12f, 2.38f, -0.12f}));
}

TEST_F(SavedWorldTest, OfTwoCraftsInASlotThePaidOneStays) {
    GivenRows<CraftSlotData> slots("id,slot_idx,unlock_condition\n1,0,None\n2,1,Area_Open\n");
    GivenRows<CraftData> crafts("id,slot_idx,showing,accessory_id\n10,0,1,0\n11,1,1,0\n12,-1,1,26001\n");
    using enum CraftSlotState;
    // Slot 0 is there three times, and the one with a craft that began at 500 has to win. Slot 1
    // is open although its condition is Area_Open, and its craft 99 is not in the table, so it
    // gets 11, the craft for that slot.
    player.Craft.infoList = {{.slotIdx = 0, .data = {10, NotOpen}},
                             {.slotIdx = 0, .isOpen = true, .data = {10, Crafting, 500}},
                             {.slotIdx = 0, .isOpen = true, .data = {10, ReadyCraft}},
                             {.slotIdx = 1, .isOpen = true, .data = {99, Crafting, 500}}};
    player.CheckCraftData();
    ASSERT_EQ(player.Craft.infoList.size(), 2u);
    EXPECT_EQ(player.Craft.infoList[0].data.craftStartTime, 500);
    EXPECT_TRUE(player.Craft.infoList[1].isOpen) << "it was paid for";
    EXPECT_EQ(player.Craft.infoList[1].data.id, 11) << "another one, as the table lacks it";

    // Completing a craft clears its start time. Slot 7 does not exist, and updating it below must
    // not add it.
    player.UpdateCraftDataInfo(0, Complete);
    EXPECT_EQ(player.Craft.infoList[0].data.craftStartTime, 0);
    player.UpdateCraftDataInfo(7, Crafting);
    EXPECT_EQ(player.Craft.infoList.size(), 2u);
}

TEST_F(SavedWorldTest, NewMarksVanishOneByOne) {
    player.AddInventoryNewMark(3, 10001);
    player.AddInventoryNewMark(3, 10001);
    player.AddInventoryNewMark(4, 10002);
    // The item was marked twice, but one removal is enough, and another one does no harm. The mark
    // in category 4 is not touched.
    player.RemoveInventoryNewMark(3, 10001);
    player.RemoveInventoryNewMark(3, 10001);
    EXPECT_FALSE(player.IsInventoryNewMarkCategory(3));
    EXPECT_TRUE(player.IsInventoryNewMark(4, 10002));
    player.RemoveInventoryNewMarkCategory(4);
    EXPECT_FALSE(player.IsInventoryNewMarkItem());
}
