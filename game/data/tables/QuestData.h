#pragma once

#include "engine/fields/Fields.h"
#include "game/data/RewardInfo.h"

namespace CSVData {

/// Main quests, one after another.
struct QuestData {
    int id = 0;
    DefsQuest::E_QuestTermType quest_type{}; ///< the term whose progress counts
    int condition_id = 0;                    ///< what the term counts: an id whose meaning depends on the term
    int condition_count = 0;                 ///< count at which the quest is cleared
    DefsValue::E_RewardType reward_type{};
    int reward_count = 0; ///< amount of the reward
    int reward_id = 0;    ///< id of the reward
    int need_dia = 0;     ///< what finishing the quest at once costs at its very start; less with progress
    int review_popup = 0; ///< 1: taking the reward asks the player for a store review

    DefsValue::RewardInfo Reward() const {
        return {.RewardType = reward_type, .RewardCount = reward_count, .RewardId = reward_id};
    }

    FIELDS(QuestData, id, quest_type, condition_id, condition_count, reward_type, reward_count, reward_id, need_dia,
           review_popup)
};

} // namespace CSVData
