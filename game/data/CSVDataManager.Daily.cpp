/*
 * Answers questions about these tables by handing each one to table<T>(), which gives access to
 * the rows of one type. Whole tables come back by reference, filtered ones as a list of their own,
 * and single rows as a Found that is empty when nothing matches, so test it before use. Inside the
 * methods a name such as AttendanceNormalRewardData means the method, which hides the type of the
 * same name; there the type has to be written with CSVData:: in front.
 */
#include "game/data/CSVDataManager.h"

#include "game/data/Table.h"
#include "game/data/tables/AttendanceNormalRewardData.h"
#include "game/data/tables/BeginnerQuestData.h"
#include "game/data/tables/BeginnerQuestTipData.h"
#include "game/data/tables/DreamPictureConstantData.h"
#include "game/data/tables/DreamPictureData.h"
#include "game/data/tables/DreamPictureEventStoryData.h"
#include "game/data/tables/DreamPictureSlotData.h"
#include "game/data/tables/HealingPointAchievementRewardData.h"
#include "game/data/tables/MiniGameConstantData.h"
#include "game/data/tables/MiniGameData.h"
#include "game/data/tables/MiniGamePassRewardData.h"
#include "game/data/tables/TravelerQuestConditionData.h"
#include "game/data/tables/TravelerQuestNPCPoolData.h"
#include "game/data/tables/TravelerQuestSlotData.h"

// The tables of what returns each day: attendance, requests, healing points, mini games, beginner quests and dreams.

using namespace CSVData;

// Attendance, requests and healing points

const Rows<AttendanceNormalRewardData>& CSVDataManager::AttendanceNormalRewardData() {
    return table<CSVData::AttendanceNormalRewardData>().rows();
}
// Rows of the slot count here only if their type is 1. AttendanceNormalRewardData() still lists
// the others, so the two can differ in size.
Rows<AttendanceNormalRewardData> CSVDataManager::GetAttendanceNormalRewardDatas(int slot) {
    return table<CSVData::AttendanceNormalRewardData>().where(
        [&](auto& row) { return row.slot == slot && row.type == 1; });
}
// Goes by id alone, so it also finds rows whose type is not 1.
Found<AttendanceNormalRewardData> CSVDataManager::GetAttendanceNormalRewardData(int id) {
    return table<CSVData::AttendanceNormalRewardData>().get(id);
}
// Takes the slot of the last row without comparing slots, so it is the highest one only while the
// rows are sorted by slot: 1, 2, 7 gives 7, but 1, 7, 2 gives 2. An empty table gives 0, since
// back() needs at least one row.
int CSVDataManager::GetAttendanceNormalRewardEndSlotIdx() {
    const auto& all = AttendanceNormalRewardData();
    return all.empty() ? 0 : all.back()->slot;
}

const Rows<TravelerQuestSlotData>& CSVDataManager::TravelerQuestSlotData() {
    return table<CSVData::TravelerQuestSlotData>().rows();
}

const Rows<TravelerQuestNPCPoolData>& CSVDataManager::TravelerQuestNPCPoolData() {
    return table<CSVData::TravelerQuestNPCPoolData>().rows();
}
// A slot may have many travelers, hence a list. It is empty for a slot that no row names.
Rows<TravelerQuestNPCPoolData> CSVDataManager::GetTravelerQuestNPCPoolDataListBySlotIdx(int slotId) {
    return table<CSVData::TravelerQuestNPCPoolData>().where(&CSVData::TravelerQuestNPCPoolData::slot_id, slotId);
}
// The key is target_traveler_id, not the id of the row. A traveler who is listed under several
// slots still yields a single row.
Found<TravelerQuestNPCPoolData> CSVDataManager::GetTravelerQuestNPCPoolDataWithTravelerId(int traveler_id) {
    return table<CSVData::TravelerQuestNPCPoolData>().find(&CSVData::TravelerQuestNPCPoolData::target_traveler_id,
                                                           traveler_id);
}

const Rows<TravelerQuestConditionData>& CSVDataManager::TravelerQuestConditionData() {
    return table<CSVData::TravelerQuestConditionData>().rows();
}
Found<TravelerQuestConditionData> CSVDataManager::GetTravelerQuestConditionData(int id) {
    return table<CSVData::TravelerQuestConditionData>().get(id);
}

const Rows<HealingPointAchievementRewardData>& CSVDataManager::HealingPointAchievementRewardData() {
    return table<CSVData::HealingPointAchievementRewardData>().rows();
}
// The step has to match exactly: with rows for steps 1 to 5, asking for 6 gives an empty Found,
// not the row of step 5.
Found<HealingPointAchievementRewardData> CSVDataManager::GetHealingPointCumulativeRewardDataByCurrentStep(int step) {
    return table<CSVData::HealingPointAchievementRewardData>().find(&CSVData::HealingPointAchievementRewardData::step,
                                                                    step);
}
// Last means last in the order of the table, whatever its step is. An empty table gives null, so
// callers test the result.
Found<HealingPointAchievementRewardData> CSVDataManager::GetHealingPointCumulativeRewardLastData() {
    const auto& all = HealingPointAchievementRewardData();
    return all.empty() ? nullptr : all.back();
}

// Mini games, beginner quests and dreams

const MiniGameConstantData& CSVDataManager::MiniGameConstantData() {
    return table<CSVData::MiniGameConstantData>().record();
}

const Rows<MiniGameData>& CSVDataManager::MiniGameDatas() { return table<CSVData::MiniGameData>().rows(); }
Found<MiniGameData> CSVDataManager::GetMiniGameData(MiniGame_Type gameType) {
    return table<CSVData::MiniGameData>().find(&CSVData::MiniGameData::gametype, gameType);
}

const Rows<MiniGamePassRewardData>& CSVDataManager::MiniGamePassRewardDatas() {
    return table<CSVData::MiniGamePassRewardData>().rows();
}
Found<MiniGamePassRewardData> CSVDataManager::GetMiniGamePassRewardData(int id) {
    return table<CSVData::MiniGamePassRewardData>().get(id);
}
// The slot is another key than the id that GetMiniGamePassRewardData takes, so the two numbers
// can't be swapped.
Found<MiniGamePassRewardData> CSVDataManager::GetMiniGamePassRewardDataBySlotIdx(int slotIdx) {
    return table<CSVData::MiniGamePassRewardData>().find(&CSVData::MiniGamePassRewardData::slot_idx, slotIdx);
}

// Quests of one type come as a list, while GetBeginnerQuestData finds a single quest by its id.
Rows<BeginnerQuestData> CSVDataManager::GetBeginnerQuestDatas(int type) {
    return table<CSVData::BeginnerQuestData>().where(&CSVData::BeginnerQuestData::type, type);
}
Found<BeginnerQuestData> CSVDataManager::GetBeginnerQuestData(int questId) {
    return table<CSVData::BeginnerQuestData>().get(questId);
}

const Rows<BeginnerQuestTipData>& CSVDataManager::BeginnerQuestTipDatas() {
    return table<CSVData::BeginnerQuestTipData>().rows();
}

// One record again, as with MiniGameConstantData.
const DreamPictureConstantData& CSVDataManager::DreamPictureConstantData() {
    return table<CSVData::DreamPictureConstantData>().record();
}

const Rows<DreamPictureData>& CSVDataManager::DreamPictureDatas() { return table<CSVData::DreamPictureData>().rows(); }
Found<DreamPictureData> CSVDataManager::GetDreamPictureData(int id) {
    return table<CSVData::DreamPictureData>().get(id);
}

const Rows<DreamPictureEventStoryData>& CSVDataManager::DreamPictureEventStoryDatas() {
    return table<CSVData::DreamPictureEventStoryData>().rows();
}
Found<DreamPictureEventStoryData> CSVDataManager::GetDreamPictureEventStoryData(int id) {
    return table<CSVData::DreamPictureEventStoryData>().get(id);
}

const Rows<DreamPictureSlotData>& CSVDataManager::DreamPictureSlotDatas() {
    return table<CSVData::DreamPictureSlotData>().rows();
}
// Slots are found by slot_idx, while pictures and event stories are found by id.
Found<DreamPictureSlotData> CSVDataManager::GetDreamPictureSlotData(int slotIdx) {
    return table<CSVData::DreamPictureSlotData>().find(&CSVData::DreamPictureSlotData::slot_idx, slotIdx);
}
