/*
 * Looks up item rows by id or by column, and makes the random draws for materials, accessories and
 * crafts. A general item lookup uses the id's number range to choose one of the specific getters.
 * The draws first collect candidate rows and then hand them to a helper that weighs them by a rate
 * column or treats them evenly. When nothing is drawn, methods that return an id give 0 and those
 * that return a row give an empty Found.
 */
#include "game/data/CSVDataManager.h"

#include "game/data/Draw.h"
#include "game/data/Table.h"
#include "game/data/UnlockConditions.h"
#include "game/data/tables/AccessoryData.h"
#include "game/data/tables/AccessoryEquipData.h"
#include "game/data/tables/CostumeCraftSlotData.h"
#include "game/data/tables/CostumeData.h"
#include "game/data/tables/CostumeGradeData.h"
#include "game/data/tables/CraftData.h"
#include "game/data/tables/CraftGradeSelectData.h"
#include "game/data/tables/CraftSlotData.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/data/tables/ItemData.h"
#include "game/data/tables/MaterialData.h"

// The tables of materials, accessories, crafts, costumes and all other items.

using namespace CSVData;

// The id alone decides which table is asked, in blocks of 10000 with both ends included. So 20000
// is looked up as a material, 20001 as an accessory and 50000 as a decoration recipe, while 10000
// and 60001 match no block and give null. A row numbered outside its block cannot be reached from
// here, even if its own getter finds it.
Found<BaseItemData> CSVDataManager::GetItemData(int id) {
    auto within = [&](int first, int last) { return id >= first && id <= last; };
    // Taking the plain pointer out of the specific Found lets it convert to the base row type that
    // this method returns.
    if (within(10001, 20000)) return GetMaterialData(id).get();
    if (within(20001, 30000)) return GetAccessoryData(id).get();
    if (within(30001, 40000)) return GetEtcData(id).get();
    if (within(40001, 50000)) return GetDecoRecipeData(id).get();
    if (within(50001, 60000)) return GetCostumeData(id).get();
    return nullptr;
}

const Rows<ItemData>& CSVDataManager::ItemData() { return table<CSVData::ItemData>().rows(); }
Found<ItemData> CSVDataManager::GetEtcData(int id) { return table<CSVData::ItemData>().get(id); }

// Materials

const Rows<MaterialData>& CSVDataManager::MaterialData() { return table<CSVData::MaterialData>().rows(); }
Found<MaterialData> CSVDataManager::GetMaterialData(int id) { return table<CSVData::MaterialData>().get(id); }
// Nothing is drawn here: the result is the full list of materials that have a non-zero rate in the
// chosen column. A dataId of 1 selects boxdrop_rate, and every other value, 0 included, selects
// boxdrop_rare_rate.
Rows<MaterialData> CSVDataManager::GetRandomMaterialList(int dataId) {
    auto rate = dataId == 1 ? &CSVData::MaterialData::boxdrop_rate : &CSVData::MaterialData::boxdrop_rare_rate;
    return table<CSVData::MaterialData>().where([&](auto& row) { return row.*rate != 0; });
}

// Online and offline drops have their own rate columns, and this is where one is chosen, for draws
// from the whole table and from a given list alike.
static MaterialData* drawFind(const Rows<MaterialData>& rows, bool online) {
    return drawByShare(rows, online ? &MaterialData::drop_rate_by_online : &MaterialData::drop_rate_by_offline);
}
Found<MaterialData> CSVDataManager::GetRandomMaterialData(bool online) { return drawFind(MaterialData(), online); }
// Draws among the listed materials only. Ids without a material row are skipped, and an id listed
// twice enters twice: 10001, 10001, 10002 makes three candidates if both rows exist. The result is
// 0 when the draw yields no row.
int CSVDataManager::GetMaterialIdInList(bool online, const std::vector<int>& idList) {
    Rows<CSVData::MaterialData> rows;
    for (int id : idList)
        if (auto row = GetMaterialData(id)) rows.push_back(row.get());
    auto drawn = drawFind(rows, online);
    return drawn ? drawn->id : 0;
}

// Accessories

const Rows<AccessoryData>& CSVDataManager::AccessoryShowData() { return table<CSVData::AccessoryData>().rows(); }
Found<AccessoryData> CSVDataManager::GetAccessoryData(int id) { return table<CSVData::AccessoryData>().get(id); }
Rows<AccessoryData> CSVDataManager::GetAccessoryDataList(int grade) {
    return table<CSVData::AccessoryData>().where(&CSVData::AccessoryData::grade, grade);
}
Rows<AccessoryData> CSVDataManager::GetAccessoryRandomBoxDataList() {
    return table<CSVData::AccessoryData>().where([](auto& row) { return row.boxdrop_rate != 0; });
}
Rows<AccessoryData> CSVDataManager::GetAccessoryRandomBoxDataList(int grade) {
    return table<CSVData::AccessoryData>().where(
        [&](auto& row) { return row.boxdrop_rate != 0 && row.grade == grade; });
}
// Looks only at always_on_gacha_box, so a row can be listed here even when its boxdrop_rate is 0.
Rows<AccessoryData> CSVDataManager::GetAccessoryMustGachaOnRandomBoxDataList() {
    return table<CSVData::AccessoryData>().where([](auto& row) { return row.always_on_gacha_box != 0; });
}

// Weighs all accessories by boxdrop_rate, in contrast to the overload below.
int CSVDataManager::GetRandomAccessoryId() {
    auto drawn = drawByWeight(AccessoryShowData(), &CSVData::AccessoryData::boxdrop_rate);
    return drawn ? drawn->id : 0;
}
// Each accessory of the grade is drawn evenly and boxdrop_rate plays no part, so one with a rate
// of 0 can come up too. A grade without accessories gives 0.
int CSVDataManager::GetRandomAccessoryId(int grade) {
    auto drawn = drawEvenly(GetAccessoryDataList(grade));
    return drawn ? drawn->id : 0;
}

// Points at the list inside the equip row without copying it, so the result must not outlive that
// row. An id with no equip row gives an empty result.
Found<const std::vector<int>> CSVDataManager::GetAccessoryEquipTarget(int id) {
    auto row = table<CSVData::AccessoryEquipData>().get(id);
    return row ? &row->equip_target : nullptr;
}

// Crafts

const Rows<CraftData>& CSVDataManager::CraftData() { return table<CSVData::CraftData>().rows(); }
Found<CraftData> CSVDataManager::GetCraftDataById(int id) { return table<CSVData::CraftData>().get(id); }
Found<CraftData> CSVDataManager::GetRandomCraftData(int slotIdx) {
    return drawEvenly(table<CSVData::CraftData>().where(&CSVData::CraftData::slot_idx, slotIdx));
}
const Rows<CraftGradeSelectData>& CSVDataManager::CraftGradeSelectData() {
    return table<CSVData::CraftGradeSelectData>().rows();
}
const Rows<CraftSlotData>& CSVDataManager::CraftSlotData() { return table<CSVData::CraftSlotData>().rows(); }
Found<CraftSlotData> CSVDataManager::GetCraftSlotData(int slotIdx) {
    return table<CSVData::CraftSlotData>().find(&CSVData::CraftSlotData::slot_idx, slotIdx);
}

// A slot that has no row counts as closed. The condition is tested anew on each call, so the
// answer can change as the player advances.
bool CSVDataManager::CanOpenCraftSlot(int slotIdx) {
    auto slot = GetCraftSlotData(slotIdx);
    return slot && isMet(slot->unlock_condition, slot->condition_value);
}

/// Where the accessory of a random craft is worn; none when any will do.
static AttachPivotType slotOf(CraftType craftType) {
    // Only these four craft types fix a body part. The default result tells GetCraftAccessory to
    // choose its candidates by grade instead.
    switch (craftType) {
    case CraftType::Type_Head_Random: return AttachPivotType::Head;
    case CraftType::Type_Neck_Random: return AttachPivotType::Neck;
    case CraftType::Type_Eye_Random: return AttachPivotType::Eye;
    case CraftType::Type_Back_Random: return AttachPivotType::Back;
    default: return AttachPivotType::None;
    }
}

// Gathers candidates and then draws one of them by crafting_rate. For a craft without a fixed
// part, a grade is first drawn by rate from the rows of selectId, and the accessories of that
// grade are the candidates. For Type_Head_Random the candidates are all rows whose parts_type is
// Head, whatever their grade.
Found<AccessoryData> CSVDataManager::GetCraftAccessory(CraftType craftType, int selectId) {
    auto grades = table<CSVData::CraftGradeSelectData>().where(&CSVData::CraftGradeSelectData::select_id, selectId);
    auto drawn = drawByShare(grades, &CSVData::CraftGradeSelectData::rate);
    AttachPivotType slot = slotOf(craftType);
    // If no grade could be drawn, grade 0 is used for the list, so a missing selectId does not
    // lead to reading an empty row.
    auto candidates = slot == AttachPivotType::None
                          ? GetAccessoryDataList(drawn ? drawn->grade : 0)
                          : table<CSVData::AccessoryData>().where(&CSVData::AccessoryData::parts_type, slot);
    return drawByShare(candidates, &CSVData::AccessoryData::crafting_rate);
}

// Costumes

const Rows<CostumeData>& CSVDataManager::CostumeData() { return table<CSVData::CostumeData>().rows(); }
// Ids of 0 and below mean no costume and are answered without asking the table.
Found<CostumeData> CSVDataManager::GetCostumeData(int id) {
    return id < 1 ? nullptr : table<CSVData::CostumeData>().get(id);
}
Rows<CostumeData> CSVDataManager::GetCostumeDataByTravelerId(int travelerId) {
    return table<CSVData::CostumeData>().where(&CSVData::CostumeData::traveler_id, travelerId);
}
const Rows<CostumeGradeData>& CSVDataManager::CostumeGradeData() { return table<CSVData::CostumeGradeData>().rows(); }
Found<CostumeGradeData> CSVDataManager::GetCostumeGradeData(CostumeGradeType grade) {
    return table<CSVData::CostumeGradeData>().find(&CSVData::CostumeGradeData::grade, grade);
}
const Rows<CostumeCraftSlotData>& CSVDataManager::CostumeCraftSlotData() {
    return table<CSVData::CostumeCraftSlotData>().rows();
}
