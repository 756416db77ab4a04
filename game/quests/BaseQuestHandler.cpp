/*
 * Provides the steps that quest handlers share: reading a term's count, granting a row's reward
 * and setting the red alarm. Only a ruby reward is also logged for analytics, with the occasion
 * the caller names.
 */
#include "game/quests/BaseQuestHandler.h"

#include "game/data/tables/QuestData.h"
#include "game/framework/alarm/AlarmController.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/platform/LogManager.h"
#include "game/quests/QuestTerms.h"
#include "game/rewards/Grant.h"

int BaseQuestHandler::CheckQuestTypeCount(E_QuestTermType eQuestType, int nId, int reported) {
    // The reported number counts only when the game's state has no answer; an answer of 0 still
    // wins over it.
    return QuestTerms::stateOf(eQuestType, nId).value_or(reported);
}

void BaseQuestHandler::_Grant(const CSVData::QuestData& row, const char* occasion, const RewardOrigin& origin) {
    if (row.reward_type == DefsValue::E_RewardType::Ruby)
        LogManager::OnAnalyticsLogEvent("Ruby_Get", occasion, row.reward_count);
    grant(row.Reward(), origin);
}

void BaseQuestHandler::_SetAlarm(E_AlarmType type, int count) {
    GamePlayManager::Instance()->GameAlarmController().UpdateAlarm(type, count, E_AlarmActiveInfo::Red);
}
