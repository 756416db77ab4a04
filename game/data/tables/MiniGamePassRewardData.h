#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Coin pass of the mini games, one row per pass step in rising order.
struct MiniGamePassRewardData {
    int id = 0;
    int slot_idx = 0;   ///< pass step
    int need_point = 0; ///< mini-game coins collected in the current pass period that open the step
    DefsValue::E_RewardType reward_type{};
    int reward_id = 0;
    int reward_amount = 0;

    FIELDS(MiniGamePassRewardData, id, slot_idx, need_point, reward_type, reward_id, reward_amount)
};

} // namespace CSVData
