/*
 * Looks up decoration rows and draws random ones from them. Plain lookups go straight to a table.
 * The draws hand a list of rows and a rate column to drawByWeight or drawByShare, so it is decided
 * here which rows are in the pool and which column counts. A recipe leads to its decoration
 * through linked_making_id, so choosing recipes by grade reads the decoration table too. A draw
 * can give nothing, and the methods that return an id turn that into 0.
 */
#include "game/data/CSVDataManager.h"

#include "game/data/Draw.h"
#include "game/data/Table.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/tables/CustomizeThemeData.h"
#include "game/data/tables/DecoInviteSlotConditionData.h"
#include "game/data/tables/DecoMakingData.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/data/tables/DecoObjectNavData.h"
#include "game/data/tables/DecoPlaceData.h"
#include "game/data/tables/DecoPresetData.h"
#include "game/data/tables/DecoQuestData.h"
#include "game/data/tables/DecoRecipeData.h"
#include "game/data/tables/DecoVIPInviteConditionData.h"

// The tables of decorations: objects, recipes, places, themes and quests.

using namespace CSVData;

// The flag chooses the column through a pointer to member: onlinedrop_rate when online,
// offlinedrop_rate otherwise. Both columns must have the same type for this to compile. The result
// may be null, so callers test it.
static DecoRecipeData* drawFind(const Rows<DecoRecipeData>& rows, bool online) {
    return drawByShare(rows, online ? &DecoRecipeData::onlinedrop_rate : &DecoRecipeData::offlinedrop_rate);
}

// Decorations

const Rows<DecoObjectData>& CSVDataManager::DecoObjectData() { return table<CSVData::DecoObjectData>().rows(); }
Found<DecoObjectData> CSVDataManager::GetDecoObjectData(int id) { return table<CSVData::DecoObjectData>().get(id); }
Rows<DecoObjectData> CSVDataManager::GetDecoObjectDataByFuncType(DecoObjectFuncType funcType) {
    return table<CSVData::DecoObjectData>().where(&CSVData::DecoObjectData::func_type, funcType);
}
// A rate of 0 keeps a decoration out of the pool, though GetDecoObjectData still finds it by id.
Rows<DecoObjectData> CSVDataManager::GetDecoObjectDatasInGachaByTypeAndGrade(DecoObjectType parts, int grade) {
    return table<CSVData::DecoObjectData>().where(
        [&](auto& row) { return row.parts == parts && row.grade == grade && row.gacha_pool_rate != 0; });
}
// All parts of the grade are in, except that grade 5 leaves out Type00: a Type00 row of grade 4
// with a rate of 10 is listed, the same row with grade 5 is not.
// GetDecoObjectDatasInGachaByTypeAndGrade has no such exception.
Rows<DecoObjectData> CSVDataManager::GetDecoObjectDatasInGachaByGrade(int grade) {
    return table<CSVData::DecoObjectData>().where([&](auto& row) {
        return row.grade == grade && row.gacha_pool_rate > 0 && !(grade == 5 && row.parts == DecoObjectType::Type00);
    });
}
// Looks at the flag alone, so a row can be listed here with a gacha_pool_rate of 0.
Rows<DecoObjectData> CSVDataManager::GetMustGachaOnDecoObjectDatas() {
    return table<CSVData::DecoObjectData>().where([](auto& row) { return row.always_on_gacha_box != 0; });
}
// Draws among the rows of just this part and grade, weighted by gacha_pool_rate.
Found<DecoObjectData> CSVDataManager::GetRandomDecoObjectData(DecoObjectType parts, int grade) {
    return drawByWeight(GetDecoObjectDatasInGachaByTypeAndGrade(parts, grade),
                        &CSVData::DecoObjectData::gacha_pool_rate);
}

const Rows<DecoMakingData>& CSVDataManager::DecoMakingData() { return table<CSVData::DecoMakingData>().rows(); }
Found<DecoMakingData> CSVDataManager::GetDecoMakingData(int id) { return table<CSVData::DecoMakingData>().get(id); }

const Rows<DecoRecipeData>& CSVDataManager::DecoRecipeData() { return table<CSVData::DecoRecipeData>().rows(); }
Found<DecoRecipeData> CSVDataManager::GetDecoRecipeData(int id) { return table<CSVData::DecoRecipeData>().get(id); }
// The grade is that of the decoration the recipe makes, not a column of the recipe. Grade 5 leaves
// out Type00 here as well, so keep this in step with GetDecoObjectDatasInGachaByGrade.
Rows<DecoRecipeData> CSVDataManager::GetDecoRecipeDataList(int grade) {
    return table<CSVData::DecoRecipeData>().where([&](auto& row) {
        // A recipe whose linked_making_id finds no decoration is skipped. The test of made has to
        // stand before its grade and parts are read.
        auto made = GetDecoObjectData(row.linked_making_id);
        return row.boxdrop_rate > 0 && made && made->grade == grade &&
               (grade != 5 || made->parts != DecoObjectType::Type00);
    });
}
Rows<DecoRecipeData> CSVDataManager::GetMustGachaOnDecoRecipeDatas() {
    return table<CSVData::DecoRecipeData>().where([](auto& row) { return row.always_on_gacha_box != 0; });
}
// Draws from the whole table by skilldrop_rate, a column of its own beside those for boxes and for
// online and offline drops. Gives 0 when nothing is drawn, so 0 can't serve as the id of a recipe.
int CSVDataManager::GetRandomDecoRecipeData() {
    auto drawn = drawByWeight(DecoRecipeData(), &CSVData::DecoRecipeData::skilldrop_rate);
    return drawn ? drawn->id : 0;
}
// Draws from the given ids only, by the same columns as GetRandomRecipeData. Ids without a row are
// dropped first; if none is left, there is nothing to draw from.
int CSVDataManager::GetRecipeIdInList(bool online, const std::vector<int>& ids) {
    Rows<CSVData::DecoRecipeData> rows;
    // An id that is given twice puts its row in the list twice: 3, 3, 8 makes three entries.
    for (int id : ids)
        if (auto row = GetDecoRecipeData(id)) rows.push_back(row.get());
    auto drawn = drawFind(rows, online);
    return drawn ? drawn->id : 0;
}
Found<DecoRecipeData> CSVDataManager::GetRandomRecipeData(bool online) { return drawFind(DecoRecipeData(), online); }

const Rows<DecoObjectNavData>& CSVDataManager::DecoObjectNavData() {
    return table<CSVData::DecoObjectNavData>().rows();
}
// An area without a row of its own falls back to the group of the deco island, so callers get a
// nav id either way.
int CSVDataManager::GetDecoObjectNav(int areaId) {
    auto row = table<CSVData::DecoObjectNavData>().find(&CSVData::DecoObjectNavData::condition_area_id, areaId);
    return row ? row->nav_id : DefsValue::ConstantValue::DECO_ISLAND_GROUP_ID;
}

const Rows<DecoPlaceData>& CSVDataManager::DecoPlaceData() { return table<CSVData::DecoPlaceData>().rows(); }
Found<DecoPlaceData> CSVDataManager::GetDecoPlaceData(int id) { return table<CSVData::DecoPlaceData>().get(id); }

const Rows<CustomizeThemeData>& CSVDataManager::CustomizeThemeData() {
    return table<CSVData::CustomizeThemeData>().rows();
}
Found<CustomizeThemeData> CSVDataManager::GetCustomizeThemeData(int id) {
    return table<CSVData::CustomizeThemeData>().get(id);
}

const Rows<DecoQuestData>& CSVDataManager::DecoQuestData() { return table<CSVData::DecoQuestData>().rows(); }

const Rows<DecoInviteSlotConditionData>& CSVDataManager::DecoInviteSlotConditionData() {
    return table<CSVData::DecoInviteSlotConditionData>().rows();
}
Found<DecoInviteSlotConditionData> CSVDataManager::GetDecoInviteSlotConditionData(int id) {
    return table<CSVData::DecoInviteSlotConditionData>().get(id);
}

const Rows<DecoPresetData>& CSVDataManager::DecoPresetData() { return table<CSVData::DecoPresetData>().rows(); }
Found<DecoPresetData> CSVDataManager::GetDecoPresetData(int id) { return table<CSVData::DecoPresetData>().get(id); }

const Rows<DecoVIPInviteConditionData>& CSVDataManager::DecoVIPInviteConditionData() {
    return table<CSVData::DecoVIPInviteConditionData>().rows();
}
// The same table is asked by decoration here and by traveler below; neither number is the id of
// the row.
Found<DecoVIPInviteConditionData> CSVDataManager::GetDecoVIPInviteConditionDataWitDecoID(int decoId) {
    return table<CSVData::DecoVIPInviteConditionData>().find(&CSVData::DecoVIPInviteConditionData::deco_id, decoId);
}
Found<DecoVIPInviteConditionData> CSVDataManager::GetDecoVIPInviteConditionDataWithTravelerId(int travelerId) {
    return table<CSVData::DecoVIPInviteConditionData>().find(&CSVData::DecoVIPInviteConditionData::linked_traveler_id,
                                                             travelerId);
}
// True as soon as some row names the traveler. Whether the player owns that decoration isn't
// asked.
bool CSVDataManager::IsHavePrivateDeco(int travelerId) {
    return bool(GetDecoVIPInviteConditionDataWithTravelerId(travelerId));
}
