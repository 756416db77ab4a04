/*
 * Checks how items are found by id and which conditions decide about wearing, slots and crafting.
 * The lookups join tables: an accessory points to a row of equip targets, and a craft first draws
 * a grade and then an accessory. Rows that must not be chosen stand beside the right ones, so a
 * dropped condition changes the answer.
 */
#include "game/data/tables/AccessoryData.h"
#include "game/data/tables/AccessoryEquipData.h"
#include "game/data/tables/CostumeData.h"
#include "game/data/tables/CraftGradeSelectData.h"
#include "game/data/tables/CraftSlotData.h"
#include "game/data/tables/MaterialData.h"
#include "tests/game/data/DataTest.h"

using namespace CSVData;

namespace {
class ItemTablesTest : public DataTest {};
} // namespace

TEST_F(ItemTablesTest, AnIdTellsWhichTableHasTheItem) {
    GivenRows<MaterialData> materials("id\n10000\n10001\n20000\n");
    GivenRows<AccessoryData> accessories("id,showing\n20001,1\n");
    GivenRows<CostumeData> costumes("id,showing\n60000,1\n60001,1\n");
    // The row exists, so null comes from the id: materials begin at 10001 and go up to 20000,
    // where accessories follow.
    EXPECT_EQ(data.GetItemData(10000), nullptr);
    for (int id : {10001, 20000, 20001, 60000}) EXPECT_EQ(data.GetItemData(id)->id, id);
    // This costume is shown too, but its id lies just past the last one that is looked up.
    EXPECT_EQ(data.GetItemData(60001), nullptr);
}

TEST_F(ItemTablesTest, WhoMayWearAnAccessory) {
    GivenRows<AccessoryData> accessories("id,equip_target_id,showing\n20001,1,1\n20002,2,1\n20003,3,1\n");
    GivenRows<AccessoryEquipData> targets("id,equip_target\n1,5;-1\n2,5\n");
    // Target 1 lists -1 beside 5, and that entry opens the accessory to all normal travelers.
    EXPECT_TRUE(data.GetAccessoryData(20001)->IsAllNormalEquipAble());
    EXPECT_FALSE(data.GetAccessoryData(20002)->IsAllNormalEquipAble());
    EXPECT_FALSE(data.GetAccessoryData(20003)->IsAllNormalEquipAble()) << "no table row says who may";
}

TEST_F(ItemTablesTest, CraftSlotsOpenAsThePlayerComesFar) {
    GivenRows<CraftSlotData> slots(
        "slot_idx,unlock_condition,condition_value\n"
        "0,None,0\n1,Area_Open,3\n2,Enviroment_Level,1\n3,Enviroment_Level,9\n4,LandMark_Open,0\n");
    auto open = [&] {
        std::string all;
        for (int slot = 0; slot <= 5; slot++) all += data.CanOpenCraftSlot(slot) ? '+' : '-';
        return all;
    };
    // Slot 4 stays closed although its value is 0, and slot 5 has no row at all. Slot 1 opens
    // below once area 3 is reached.
    EXPECT_EQ(open(), "+-+---");
    areas._lastOpenId = 3;
    EXPECT_EQ(open(), "+++---");
}

TEST_F(ItemTablesTest, ACraftForOneSlotIgnoresTheDrawnGrade) {
    GivenRows<CraftGradeSelectData> grades("select_id,grade,rate\n1,3,10\n");
    GivenRows<AccessoryData> accessories("id,parts_type,grade,crafting_rate,showing\n"
                                         "20001,Neck,1,5,1\n20002,Head,3,5,1\n20003,Neck,2,0,1\n");
    // The one grade that can be drawn is 3, yet the neck craft gives an accessory of grade 1.
    // 20003 has a rate of 0, so the result is certain.
    EXPECT_EQ(data.GetCraftAccessory(CraftType::Type_Neck_Random, 1)->id, 20001);
    EXPECT_EQ(data.GetCraftAccessory(CraftType::Type_ALL, 1)->id, 20002);
    EXPECT_EQ(data.GetCraftAccessory(CraftType::Type_Eye_Random, 1), nullptr);
    EXPECT_EQ(data.GetCraftAccessory(CraftType::Type_ALL, 2), nullptr) << "no grade can be drawn";
}
