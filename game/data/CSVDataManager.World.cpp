/*
 * Turns each request into a lookup on the matching table: by row id, by the value of one column,
 * or by a condition on the row. No state is kept here; table<Row>() hands over the table at every
 * call. The talent functions build on each other: the check for existence and the highest level
 * both work from the list that GetBaseCampTalentDataList() selects. A lookup of one row comes back
 * as a Found, a selection as a list that may be empty, and a whole table by reference.
 */
#include "game/data/CSVDataManager.h"

#include "game/data/Table.h"
#include "game/data/tables/BGMData.h"
#include "game/data/tables/BaseCampTalentData.h"
#include "game/data/tables/BaseCampTalentInfo.h"
#include "game/data/tables/EnvironmentLevelData.h"
#include "game/data/tables/HappyLevelData.h"
#include "game/data/tables/HeartObjectData.h"
#include "game/data/tables/HeartProductData.h"
#include "game/data/tables/LandmarkData.h"
#include "game/data/tables/SkillData.h"
#include "game/data/tables/SkillLevelData.h"
#include "game/data/tables/TravelAreaData.h"
#include "game/data/tables/TravelAreaRubyOpenData.h"
#include "game/data/tables/TravelPlaceData.h"

// The tables of the idle world: places, areas, base camp, landmarks, hearts, skills and music.

using namespace CSVData;
using DefsValue::E_BaseCampTalentType;

const RowsById<TravelPlaceData>& CSVDataManager::TravelPlaceDataDic() {
    return table<CSVData::TravelPlaceData>().byId();
}

const RowsById<TravelAreaData>& CSVDataManager::TravelAreaDataDic() { return table<CSVData::TravelAreaData>().byId(); }
// allById() also holds the switched-off areas that byId() leaves out.
const RowsById<TravelAreaData>& CSVDataManager::TravelAreaAllDataDic() {
    return table<CSVData::TravelAreaData>().allById();
}
Found<TravelAreaData> CSVDataManager::GetTravelAreaData(int id) { return table<CSVData::TravelAreaData>().get(id); }
Found<TravelAreaData> CSVDataManager::GetTravelAreaDataInAll(int id) {
    return table<CSVData::TravelAreaData>().getInAll(id);
}
// Goes by the area_id column through find() and not by get(), so the argument is the id of an
// area.
Found<TravelAreaRubyOpenData> CSVDataManager::GetTravelAreaRubyOpenData(int areaId) {
    return table<CSVData::TravelAreaRubyOpenData>().find(&CSVData::TravelAreaRubyOpenData::area_id, areaId);
}

// The row type needs its CSVData:: prefix inside the body: there, the plain name
// EnvironmentLevelData finds this member function and not the type, even with the using directive
// above.
const Rows<EnvironmentLevelData>& CSVDataManager::EnvironmentLevelData() {
    return table<CSVData::EnvironmentLevelData>().rows();
}
Found<EnvironmentLevelData> CSVDataManager::GetEnvironmentLevelData(int nLevel) {
    return table<CSVData::EnvironmentLevelData>().find(&CSVData::EnvironmentLevelData::level, nLevel);
}

const Rows<BaseCampTalentData>& CSVDataManager::BaseCampTalentData() {
    return table<CSVData::BaseCampTalentData>().rows();
}
const Rows<BaseCampTalentInfo>& CSVDataManager::BaseCampTalentInfo() {
    return table<CSVData::BaseCampTalentInfo>().rows();
}
// GetBaseCampMaxLevel() relies on the order of this list.
Rows<BaseCampTalentData> CSVDataManager::GetBaseCampTalentDataList(E_BaseCampTalentType type) {
    return table<CSVData::BaseCampTalentData>().where(&CSVData::BaseCampTalentData::talent_type, type);
}
Found<BaseCampTalentData> CSVDataManager::GetBaseCampTalentData(E_BaseCampTalentType type, int nLevel) {
    return table<CSVData::BaseCampTalentData>().find(
        [&](auto& row) { return row.talent_type == type && row.talent_level == nLevel; });
}
bool CSVDataManager::IsExistTalentData(E_BaseCampTalentType type) { return !GetBaseCampTalentDataList(type).empty(); }
// Reads the last selected row instead of comparing levels, so the rows of a type must stand in
// rising order: 1, 2, 3 gives 3, while 1, 3, 2 would give 2. The test for empty comes first
// because an empty list has no last row to read.
int CSVDataManager::GetBaseCampMaxLevel(E_BaseCampTalentType type) {
    auto levels = GetBaseCampTalentDataList(type);
    return levels.empty() ? 0 : levels.back()->talent_level;
}

const Rows<LandmarkData>& CSVDataManager::LandmarkDatas() { return table<CSVData::LandmarkData>().rows(); }
Found<LandmarkData> CSVDataManager::GetLandmarkData(int nId) { return table<CSVData::LandmarkData>().get(nId); }
// The bound counts: with lastOpenAreaId 3, rows that ask for area 1 or 3 are in and one that asks
// for 5 is out. This takes area ids to rise in the order of opening.
Rows<LandmarkData> CSVDataManager::GetLandmarkDataConditionArea(int lastOpenAreaId) {
    return table<CSVData::LandmarkData>().where(
        [&](auto& row) { return row.unlock_condition_area_id <= lastOpenAreaId; });
}

const Rows<HeartProductData>& CSVDataManager::HeartProductData() { return table<CSVData::HeartProductData>().rows(); }
// A threshold, not an exact match: with 20 travelers, products unlocked at 10 and at 20 are both
// returned, and one at 30 is not.
Rows<HeartProductData> CSVDataManager::GetHeartProductDataList(int travelerCount) {
    return table<CSVData::HeartProductData>().where(
        [&](auto& row) { return row.unlock_traveler_count <= travelerCount; });
}
const Rows<HeartObjectData>& CSVDataManager::HeartObjectData() { return table<CSVData::HeartObjectData>().rows(); }
Found<HeartObjectData> CSVDataManager::GetHeartObjectData(int id) { return table<CSVData::HeartObjectData>().get(id); }
Rows<HeartObjectData> CSVDataManager::GetHeartObjectDatas(int areaId) {
    return table<CSVData::HeartObjectData>().where(&CSVData::HeartObjectData::area_id, areaId);
}

const Rows<HappyLevelData>& CSVDataManager::HappyLevelData() { return table<CSVData::HappyLevelData>().rows(); }
Found<HappyLevelData> CSVDataManager::GetHappyLevelData(int level) {
    return table<CSVData::HappyLevelData>().find(&CSVData::HappyLevelData::level, level);
}

const Rows<SkillData>& CSVDataManager::SkillData() { return table<CSVData::SkillData>().rows(); }
Found<SkillData> CSVDataManager::GetSkillData(int id) { return table<CSVData::SkillData>().get(id); }
const Rows<SkillLevelData>& CSVDataManager::SkillLevelData() { return table<CSVData::SkillLevelData>().rows(); }
// Both columns have to match: group 7 at level 2 passes over group 7 at level 1 and group 8 at
// level 2.
Found<SkillLevelData> CSVDataManager::GetSkillLevelData(int group_id, int level) {
    return table<CSVData::SkillLevelData>().find(
        [&](auto& row) { return row.group_id == group_id && row.level == level; });
}

const RowsById<BGMData>& CSVDataManager::BGMDataDic() { return table<CSVData::BGMData>().byId(); }
Found<BGMData> CSVDataManager::GetBGMData(int id) { return table<CSVData::BGMData>().get(id); }
