#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Finds of an exploration, chosen by the likes of the exploring traveler.
struct EventExplorationRewardData {
    int id = 0;
    int reward_group = 0;    ///< the reward group
    int tag_id = 0;          ///< the like tag of an exploring traveler that finds it
    int item_id = 0;         ///< item found
    int reward_item_min = 0; ///< least amount
    int reward_item_max = 0; ///< greatest amount
    int reward_weight = 0;   ///< ten-thousandths added to the amount
    int token_value = 0;     ///< tokens per item found

    FIELDS(EventExplorationRewardData, id, reward_group, tag_id, item_id, reward_item_min, reward_item_max,
           reward_weight, token_value)
};

} // namespace CSVData
