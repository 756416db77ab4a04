/*
 * Answers two questions with the help of the running controllers: the longest offline time, a sum
 * of table value, talent and skill, and the amounts of money that go into the save as text.
 */
#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/economy/BaseCampController.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/SkillController.h"
#include "game/state/SavedAccount.h"

// Where tables and the saved state ask the economy.

double CSVDataManager::GetOffLineRewardMaxTime() {
    return BaseCampController::TalentValue(DefsValue::E_BaseCampTalentType::IncreaseOfflineReward) +
           constantData().offline_reward_max_time +
           SkillController::ValueOf(DefsValue::E_SkillEffectType::IncreaseOfflineRewardMaxTime);
}

void SavedAccount::takeAmounts() {
    auto money = MoneyDataController::Instance();
    // Without the controller the texts keep what they held.
    if (!money) return;
    User.gold = money->GetTotalLocalGold().toText();
    User.heart = money->GetTotalLocalHeart().toText();
    User.token = money->GetToken().toText();
}
