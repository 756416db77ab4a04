#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Pass rewards of the factory event.
struct EventPassRewardData {
    int id = 0;
    int event_id = 0;
    int slot_idx = 0;      ///< pass step, counted from 0 (shown as slot_idx + 1)
    double need_point = 0; ///< total sale value of the factory's products that opens the step
    Event_Reward_Type reward_type{};
    int reward_id = 0;
    int reward_amount = 0;

    FIELDS(EventPassRewardData, id, event_id, slot_idx, need_point, reward_type, reward_id, reward_amount)
};

} // namespace CSVData
