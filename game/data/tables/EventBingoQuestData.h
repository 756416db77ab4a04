#pragma once

#include "game/data/Enumerations.h"
#include "game/data/tables/EventQuestData.h"

namespace CSVData {

/// Quests of bingo cells.
struct EventBingoQuestData : EventQuestData {
    int quest_condition_value = 0;   ///< the condition id of the quest term (which thing is counted)
    Event_Grade_Type grade_pool{};   ///< the cell grade the quest serves
    Event_Reward_Type reward_type{}; ///< kind of the reward_id above

    FIELDS(EventBingoQuestData, quest_condition_value, grade_pool, reward_type)
};

} // namespace CSVData
