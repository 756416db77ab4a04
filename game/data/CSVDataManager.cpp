/*
 * Hands out the constants and adds the talent and skill bonuses to the base limit of offline
 * rewards.
 */
#include "game/data/CSVDataManager.h"

#include "game/data/Table.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/TravelerConstantData.h"
#include "game/economy/BaseCampController.h"
#include "game/economy/SkillController.h"

COMPONENT(CSVDataManager)

// Each family of tables has a file of its own; this one has the constants.

const CSVData::ConstantData& CSVDataManager::constantData() { return table<CSVData::ConstantData>().record(); }

const CSVData::Rows<CSVData::TravelerConstantData>& CSVDataManager::TravelerConstantData() {
    return table<CSVData::TravelerConstantData>().rows();
}

// Nothing is kept between calls; the three parts are summed anew. For example, 600 from the
// talent, 7200 as the base and 300 from the skill give 8100.
double CSVDataManager::GetOffLineRewardMaxTime() {
    return BaseCampController::TalentValue(DefsValue::E_BaseCampTalentType::IncreaseOfflineReward) +
           constantData().offline_reward_max_time +
           SkillController::ValueOf(DefsValue::E_SkillEffectType::IncreaseOfflineRewardMaxTime);
}
