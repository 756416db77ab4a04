#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Rewards drawn at a board's goal.
struct EventGameBoardGoalRewardData {
    int id = 0;
    int event_id = 0;
    int select_rate = 0; ///< weight
    int select_max = 0;  ///< how often this reward can be won during the event
    Event_Reward_Type reward_type{};
    int reward_id = 0;
    int reward_count = 0;

    FIELDS(EventGameBoardGoalRewardData, id, event_id, select_rate, select_max, reward_type, reward_id, reward_count)
};

} // namespace CSVData
