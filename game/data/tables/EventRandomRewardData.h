#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Weighted reward groups, used where an event reward is itself a random reward box, and by
/// the event drop-rate screen.
struct EventRandomRewardData {
    int id = 0;
    int group_id = 0;    ///< the group
    int select_rate = 0; ///< weight within the group
    Event_Reward_Type reward_type{};
    int reward_id = 0;
    int reward_count = 0;

    FIELDS(EventRandomRewardData, id, group_id, select_rate, reward_type, reward_id, reward_count)
};

} // namespace CSVData
