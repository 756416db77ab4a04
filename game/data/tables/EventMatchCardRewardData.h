#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Rewards drawn when a match-card reward box opens.
struct EventMatchCardRewardData {
    int id = 0;
    int event_id = 0;
    int select_rate = 0; ///< weight
    int select_max = 0;  ///< cap per event, 0 = none
    Event_Reward_Type reward_type{};
    int reward_id = 0;
    int reward_count = 0;

    FIELDS(EventMatchCardRewardData, id, event_id, select_rate, select_max, reward_type, reward_id, reward_count)
};

} // namespace CSVData
