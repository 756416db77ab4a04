#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Magic pot's cards.
struct EventMagicPotRewardPoolData {
    int id = 0;
    int event_id = 0;
    Event_Reward_Type item_type{}; ///< kind of reward
    int item_id = 0;               ///< reward id
    int item_amount_min = 0;       ///< least amount
    int item_amount_max = 0;       ///< greatest amount
    int select_rate = 0;           ///< weight for real rewards
    int fake_rate = 0;             ///< weight for decoy cards
    int reward_grade = 0;          ///< grade shown on the card

    FIELDS(EventMagicPotRewardPoolData, id, event_id, item_type, item_id, item_amount_min, item_amount_max, select_rate,
           fake_rate, reward_grade)
};

} // namespace CSVData
