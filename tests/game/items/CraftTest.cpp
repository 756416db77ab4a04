/*
 * Takes recipes across a craft bench, from the missing materials to the finished accessory, and
 * checks the price of impatience, the opening of a bench and a recipe whose result has no row. The
 * helper puts a bench to work with exactly what it needs; the tests then move the clock and
 * compare bench, inventory and rubies.
 */
#include "game/data/tables/CraftData.h"
#include "game/items/CraftBench.h"
#include "tests/game/items/ItemsTest.h"

namespace {

class CraftTest : public ItemsTest {
protected:
    CraftTest() { player->SetCraftData(); }

    /// With just what the recipe takes.
    CraftBench started(const CSVData::CraftData& recipe) {
        // Writing to the slot directly opens it without the area or the fee that Unlock asks for.
        auto& slot = *player->Craft.infoList.find(&DataObject::LocalCraftInfoItem::slotIdx, recipe.slot_idx);
        slot.isOpen = true;
        slot.data = {recipe.id, CraftSlotState::ReadyCraft};
        CraftBench bench(recipe.slot_idx);
        for (const Price& material : bench.Materials()) {
            // Asked before each material is added, so the bench must refuse even when just the
            // last one is missing.
            EXPECT_FALSE(bench.CanStart());
            inventory().AddItem(material.itemId, material.itemCount, false);
        }
        bench.Start();
        return bench;
    }
    CraftBench started(int recipeId) { return started(*CSVDataManager::Instance().GetCraftDataById(recipeId)); }
};

} // namespace

TEST_F(CraftTest, EveryRecipeTurnsItsMaterialsIntoOneAccessoryAlsoWhileTheGameIsClosed) {
    for (const CSVData::CraftData* recipe : CSVDataManager::Instance().CraftData()) {
        SCOPED_TRACE(recipe->id);
        CraftBench bench = started(*recipe);
        EXPECT_EQ(inventory().GetItemCount(recipe->material_id1), 0);
        EXPECT_FALSE(bench.Collect());
        // The end is fixed before the restart and only the rest of the time is passed afterwards,
        // so the bench must have kept its own start.
        double due = now() + recipe->craft_time;
        restart();
        pass(due - now() + 1);
        int before = player->Inventory.AccessoryAccumulationCount;
        auto made = bench.Collect();
        ASSERT_TRUE(made);
        EXPECT_FALSE(bench.Collect());
        EXPECT_EQ(player->Inventory.AccessoryAccumulationCount, before + 1);
        // A recipe with accessory_id 0 names no fixed result, so there any accessory will do.
        EXPECT_TRUE(recipe->accessory_id == 0 || made->id == recipe->accessory_id);
        EXPECT_EQ(bench.State(), CraftSlotState::ReadyCraft);
    }
}

TEST_F(CraftTest, FinishingEarlyCostsByTheTimeLeft) {
    money().UseRuby(money().GetTotalRuby(), true);
    CraftBench bench = started(8); // 40 minutes, at three a ruby
    // 40 minutes / 3 = 13.3, rounded up to 14. After 610 seconds 29.8 minutes are left, which
    // makes 10, and the ad is offered as well.
    EXPECT_EQ(std::pair(bench.FinishPrice().amount.toInt(), bench.IsAdOffered()), std::pair(14, false));
    pass(610);
    EXPECT_EQ(std::pair(bench.FinishPrice().amount.toInt(), bench.IsAdOffered()), std::pair(10, true));
    // With 9 rubies the price of 10 can't be paid; 9 + 13 - 10 leaves 12; the third call finds the
    // work done and takes nothing.
    for (auto [added, left] : {std::pair{9, 9}, {13, 12}, {0, 12}}) {
        money().AddFreeRuby(added, true);
        bench.FinishWithRubies();
        EXPECT_EQ(money().GetTotalRuby(), left);
    }
    EXPECT_TRUE(bench.Collect());
    bench.Finish();
    EXPECT_EQ(bench.State(), CraftSlotState::ReadyCraft) << "an ad that ends too late";

    CraftBench lesson = started(1);
    EXPECT_EQ(std::pair(lesson.FinishPrice().amount.toInt(), lesson.IsAdOffered()), std::pair(0, false));
}

TEST_F(CraftTest, ABenchOpensWithItsAreaAndForItsFee) {
    CraftBench bench(1);
    inventory().AddItem(10003, 31, false);
    bench.Unlock();
    EXPECT_EQ(bench.State(), CraftSlotState::NotOpen);
    for (int area = 2; area <= 5; area++) openArea(area, 1);
    bench.Unlock();
    bench.Unlock();
    // The first try fails although the fee is at hand, the second takes 15 of the 31, and the
    // third must not take another 15.
    EXPECT_EQ(std::pair(bench.State(), inventory().GetItemCount(10003)), std::pair(CraftSlotState::ReadyCraft, 16));
}

TEST_F(CraftTest, ARecipeWithoutAResultGivesNothingAndFreesItsBench) {
    GivenRows<CSVData::CraftData> recipes(
        "id,slot_idx,accessory_id,material_id1,material_amount1,showing\n2,0,29999,10001,1,1\n");
    CraftBench bench = started(2);
    // The accessory of this recipe has no row, so Collect returns nothing, but the bench must not
    // stay blocked.
    EXPECT_FALSE(bench.Collect());
    EXPECT_EQ(bench.State(), CraftSlotState::ReadyCraft);
    EXPECT_TRUE(itemLog().empty());
}
