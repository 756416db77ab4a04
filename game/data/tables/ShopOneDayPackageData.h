#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Contents of the one-day package.
struct ShopOneDayPackageData {
    int id = 0;
    DefsValue::E_RewardType reward_type{};
    int reward_id = 0;
    int reward_count = 0;

    FIELDS(ShopOneDayPackageData, id, reward_type, reward_id, reward_count)
};

} // namespace CSVData
