#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Rewards of costume crafting with their weights, shown on the drop-rate screen.
struct CostumeCraftRewardPoolData {
    int id = 0;
    int select_rate = 0; ///< weight of the reward
    DefsValue::E_RewardType reward_type{};
    int reward_id = 0;
    int reward_amount = 0;

    FIELDS(CostumeCraftRewardPoolData, id, select_rate, reward_type, reward_id, reward_amount)
};

} // namespace CSVData
