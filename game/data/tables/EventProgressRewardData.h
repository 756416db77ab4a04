#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Event's end reward, earned by collecting pieces.
struct EventProgressRewardData {
    int id = 0;
    int event_id = 0;
    Event_Reward_Type result_reward_type{}; ///< kind of the end reward
    int result_reward_id = 0;               ///< id of the end reward
    int result_reward_amount = 0;           ///< amount of the end reward
    int need_reward_id = 0;     ///< id of the event material collected as pieces (its icon is the material's icon)
    int need_reward_amount = 0; ///< pieces needed

    FIELDS(EventProgressRewardData, id, event_id, result_reward_type, result_reward_id, result_reward_amount,
           need_reward_id, need_reward_amount)
};

} // namespace CSVData
