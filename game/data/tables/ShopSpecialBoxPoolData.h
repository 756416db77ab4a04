#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Pool of the special random box.
struct ShopSpecialBoxPoolData {
    int id = 0;
    int select_rate = 0; ///< weight
    DefsValue::E_RewardType reward_type{};
    int reward_id = 0;
    int reward_count = 0;

    FIELDS(ShopSpecialBoxPoolData, id, select_rate, reward_type, reward_id, reward_count)
};

} // namespace CSVData
