/*
 * Gives access to whole tables and to single rows for quests, achievements, guide pop-ups and
 * narration, with no filtering by player progress. Single-row lookups can come back empty and must
 * be tested first.
 */
#include "game/data/CSVDataManager.h"

#include "game/data/Table.h"
#include "game/data/tables/AchievementData.h"
#include "game/data/tables/GuidePopUpData.h"
#include "game/data/tables/GuidePopUpInfoData.h"
#include "game/data/tables/NarrationData.h"
#include "game/data/tables/QuestData.h"
#include "game/data/tables/QuestDataInfo.h"

// The tables of quests, achievements, guides and narration.

using namespace CSVData;

const Rows<QuestData>& CSVDataManager::QuestData() { return table<CSVData::QuestData>().rows(); }
Found<QuestData> CSVDataManager::GetQuestData(int nId) { return table<CSVData::QuestData>().get(nId); }

const Rows<AchievementData>& CSVDataManager::AchievementData() { return table<CSVData::AchievementData>().rows(); }
Found<AchievementData> CSVDataManager::GetAchievementData(int nId) {
    return table<CSVData::AchievementData>().get(nId);
}

const Rows<QuestDataInfo>& CSVDataManager::QuestDataInfo() { return table<CSVData::QuestDataInfo>().rows(); }
// Searches by term type, not by row id. Only one row is returned, so the caller sees a single
// entry for a term type even if the table held more.
Found<QuestDataInfo> CSVDataManager::GetQuestDataInfo(DefsQuest::E_QuestTermType quest_type) {
    return table<CSVData::QuestDataInfo>().find(&CSVData::QuestDataInfo::quest_type, quest_type);
}

const Rows<GuidePopUpData>& CSVDataManager::GuidePopUpData() { return table<CSVData::GuidePopUpData>().rows(); }
Found<GuidePopUpData> CSVDataManager::GetGuidePopUpData(int id) { return table<CSVData::GuidePopUpData>().get(id); }

const Rows<GuidePopUpInfoData>& CSVDataManager::GuidePopUpInfoData() {
    return table<CSVData::GuidePopUpInfoData>().rows();
}
// Several rows can share an info_id, so all of them are returned as a list; an unknown infoId
// gives an empty list.
Rows<GuidePopUpInfoData> CSVDataManager::GetGuidePopUpInfoData(int infoId) {
    return table<CSVData::GuidePopUpInfoData>().where(&CSVData::GuidePopUpInfoData::info_id, infoId);
}

const Rows<NarrationData>& CSVDataManager::NarrationData() { return table<CSVData::NarrationData>().rows(); }
Found<NarrationData> CSVDataManager::GetNarrationData(int id) { return table<CSVData::NarrationData>().get(id); }
