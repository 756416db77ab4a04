#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Weighted pools of random boxes given by mail, bought as items or won in bingo events.
struct RandomBoxPoolData {
    int id = 0;
    int pool_id = 0;                   ///< the pool the row belongs to
    int select_rate = 0;               ///< weight of the row within its pool
    RandomBoxRewardType reward_type{}; ///< what the row grants
    int reward_id = 0;                 ///< item or deco id
    int reward_amount = 0;             ///< GoldScale, HeartScale: times the production; RandomDeco: the grade

    FIELDS(RandomBoxPoolData, id, pool_id, select_rate, reward_type, reward_id, reward_amount)
};

} // namespace CSVData
