#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// VIP traveler's skill value per level.
struct VipTravelerLevelData {
    int id = 0;
    int vip_id = 0; ///< the VIP traveler's id
    int level = 0;
    float effect_value = 0; ///< the skill value at that level

    FIELDS(VipTravelerLevelData, id, vip_id, level, effect_value)
};

} // namespace CSVData
