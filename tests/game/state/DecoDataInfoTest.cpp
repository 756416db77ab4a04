/*
 * Checks the decoration records of the player: placed objects, recipes, seats for travelers and
 * saved presets. They are loaded from the store, brought into line with the tables and merged with
 * a copy from the server, and each of these steps has to cope with older shapes, unknown ids and
 * numbers out of range. Small tables given in the tests replace the real ones where exact rows
 * matter.
 */
#include "game/data/tables/DecoInviteSlotConditionData.h"
#include "game/data/tables/DecoMakingData.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/DecoPlaceData.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/data/tables/TravelerData.h"
#include "game/state/records/CloudRecords.h"
#include "tests/game/state/StateTest.h"

using namespace CSVData;

namespace {
class DecoDataInfoTest : public StateTest {};
} // namespace

TEST_F(DecoDataInfoTest, TakesOverWhatEarlierVersionsKept) {
    // Positions were kept in hundredths, so 150 becomes 1.5. lastIdx is behind the numbers in use:
    // the next object has to be 6, after the highest, and not 2. The three presets are filled up
    // to six with zeros.
    store().set("JsonDev3_DecoObject",
                R"({"lastIdx":1,"listNewObject":[
                    {"idx":4,"id":40007,"isBuild":true,"buildInfo":{"pos":{"x":150,"z":-250},"rot":90}},
                    {"idx":5,"id":40008}],"savePreset":[1,0,1]})");
    load();
    auto& placed = *deco.GetDecoObjectData(4);
    EXPECT_EQ(placed.pos.GetPosition(), (Vec3{1.5f, 0, -2.5f}));
    EXPECT_EQ(placed.rot, 90);
    EXPECT_FALSE(deco.GetDecoObjectData(5)->isBuild);
    EXPECT_EQ(deco.AddDecoObjectInventory(40007).idx, 6) << "no other has the number";
    EXPECT_EQ(deco.DecoObjectInventory.savePreset, (std::vector<int>{1, 0, 1, 0, 0, 0}));
    EXPECT_EQ(deco.DecoPresetList.slots.size(), 6u);
}

TEST_F(DecoDataInfoTest, WhatStandsOnTheIslandIsNotTakenAway) {
    for (int i = 0; i < 4; i++) deco.AddDecoObjectInventory(40007);
    deco.UpdateDecoObjectInfo(3, 2, {1, 2, 3}, 90, true, false);
    // Of the objects 0 to 3, number 3 stands on the island. Two have to go, so it is passed over
    // and 2 and 1 are taken.
    deco.RemoveDecoObjectInventory(40007, 2);
    EXPECT_TRUE(deco.GetDecoObjectData(0));
    EXPECT_FALSE(deco.GetDecoObjectData(1));
    EXPECT_EQ(deco.GetBuildDecoObjectCount(), 1);
    // Taking the object up clears its place and turn, whatever position is passed along.
    deco.UpdateDecoObjectInfo(3, 0, {1, 2, 3}, 90, false, true);
    EXPECT_EQ(deco.GetDecoObjectData(3)->pos.GetPosition(), Vec3());
    EXPECT_EQ(deco.GetDecoObjectData(3)->rot, 0);
}

TEST_F(DecoDataInfoTest, ChangesThatTheServerLacksAreNotReplacedByItsOlderCopy) {
    DataObject::CloudDecoDataHelper older;
    older.DecoObjectInventory.level = 1;
    load();
    game.StartGame();
    deco.AddDecoExtend(3);
    // Saved without a login, the change is known not to have reached the server. That has to
    // survive the end of the game, or the older copy would undo it after loading.
    saveStores(); // while nobody is logged in
    game.EndGame();
    load();
    deco.SetCloudData(older);
    EXPECT_EQ(deco.DecoObjectInventory.extend, 3);

    deco.FollowServer(); // the player wants what is there
    deco.SetCloudData(older);
    EXPECT_EQ(deco.DecoObjectInventory.extend, 0);
    EXPECT_EQ(deco.DecoObjectInventory.level, 1);
}

TEST_F(DecoDataInfoTest, RecipesFollowTheTables) {
    GivenRows<DecoObjectData> objects("id,showing\n1,1\n");
    // Making 2 leads to object 99, which no row has, so recipe 40002 leads nowhere. Recipe 40009
    // is missing from the recipes altogether. Neither may remain as something being made.
    GivenRows<DecoMakingData> makings("id,showing,result_deco_id\n1,1,1\n2,1,99\n");
    GivenRows<DecoRecipeData> recipes("id,showing,linked_making_id\n40001,1,1\n40002,1,2\n");
    deco.DecoMaking.infoList = {{.recipeId = 40009}, {.recipeId = 40002}};
    deco.SetDecoMakingData();
    EXPECT_FALSE(deco.GetDecoMakingData(40009));
    EXPECT_FALSE(deco.IsMaking());
    deco.UpdateDecoMakingDataInfo(40001, DecoMakingSlotState::InProduction);
    EXPECT_TRUE(deco.IsInProductionMaking());
    EXPECT_GT(deco.GetDecoMakingData(40001)->startTime, 0);
    // Completing the same recipe twice counts as two makings.
    for (int i = 0; i < 2; i++) deco.UpdateDecoMakingDataInfo(40001, DecoMakingSlotState::Complete);
    EXPECT_EQ(deco.DecoMaking.makingTotalCount, 2);
}

TEST_F(DecoDataInfoTest, NumbersOfSlotsAreNotTrusted) {
    GivenRows<DecoInviteSlotConditionData> slots("id\n1\n2\n3\n");
    GivenRows<TravelerData> travelers("id,showing\n7,1\n");
    load();
    // Traveler 7 is saved twice and 8 is in no table, so a single one is left after the init.
    for (int id : {7, 7, 8}) deco.SaveDecoInviteTravelerData(id);
    deco.DecoInviteInit();
    EXPECT_EQ(deco.DecoInviteTraveler.Travelers.size(), 1u);
    // All three are closed first, so that the count below shows only what the next line opens. Ids
    // start at 1 and there are three rows, so of -1, 0, 2 and 4 only 2 is a slot.
    for (int id : {1, 2, 3}) deco.OpenDecoInviteSlotData(id, false); // some are open from the start
    for (int id : {-1, 0, 2, 4}) deco.OpenDecoInviteSlotData(id, true);
    EXPECT_EQ(std::ranges::count(deco.DecoInviteTraveler.inviteSlot, true), 1);
    EXPECT_TRUE(deco.IsInviteOpenSlot(2));

    // Presets are counted from 0 to 5, so these are the nearest numbers outside. They must be
    // ignored without touching the list.
    for (int id : {-1, 6}) {
        deco.SaveDecoPresetServerData(id, {.preset_idx = 5});
        deco.SaveDecoPresetServerIdx(id, 5);
        EXPECT_FALSE(deco.IsDecoOpenCheck(id));
    }
    EXPECT_TRUE(deco.IsDecoOpenCheck(0));
    EXPECT_FALSE(deco.IsDecoOpenCheck(2));
    deco.SaveDecoPresetServerData(1, {.preset_idx = 5});
    EXPECT_TRUE(deco.IsDecoOpenCheck(2)) << "the one before is open";
    EXPECT_EQ(deco.DecoObjectInventory.savePreset[1], 1);
    // A server index of 0 means that nothing is saved there, so the mark goes back to 0.
    deco.SaveDecoPresetServerIdx(1, 0);
    EXPECT_EQ(deco.DecoObjectInventory.savePreset[1], 0);
}

TEST_F(DecoDataInfoTest, WhatWasPaidForIsOpenOnAnyPhone) {
    GivenRows<DecoPlaceData> land("id,invite_slot_max\n1,1\n2,2\n3,1\n");
    GivenRows<DecoInviteSlotConditionData> prices("id,fee_amount\n1,0\n2,10\n3,20\n4,30\n");
    load();
    // The level decides how many seats the land gives, and the init works out the open slots from
    // it and from the ledger.
    auto seatsWith = [this](int pieces) {
        deco.DecoObjectInventory.level = pieces;
        deco.DecoInviteInit();
        return std::ranges::count(deco.DecoInviteTraveler.inviteSlot, true);
    };
    EXPECT_EQ(seatsWith(1), 1);
    // A paid seat is noted by its fee, here that of slot 2. It is added to those of the land: 1 +
    // 1 with one piece, 2 + 1 with two.
    player.Ledger.seats = {10};
    EXPECT_EQ(seatsWith(1), 2);
    EXPECT_EQ(seatsWith(2), 3) << "it was only opened sooner";

    deco.OpenDecoPreset(0);
    deco.OpenDecoPreset(1);
    // The opened slots are wiped and the list is built anew, so slot 2 can be open only if the
    // purchases are also kept elsewhere.
    deco.DecoPresetList = {}; // the slots of another phone
    deco._SetDecoPresetList();
    deco.OpenPaidPresets();
    EXPECT_TRUE(deco.IsDecoOpenCheck(2));
}
