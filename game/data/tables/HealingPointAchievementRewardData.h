#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Rewards for cumulative healing points, one row per step in rising order.
struct HealingPointAchievementRewardData {
    int id = 0;
    int step = 0;       ///< reward step
    int need_point = 0; ///< cumulative healing points at which the step's reward can be taken
    SocialRewardType reward_type{};
    int reward_id = 0;
    int reward_amount = 0;

    FIELDS(HealingPointAchievementRewardData, id, step, need_point, reward_type, reward_id, reward_amount)
};

} // namespace CSVData
