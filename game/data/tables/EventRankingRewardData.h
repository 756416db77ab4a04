#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Ranking rewards of the exploration event.
struct EventRankingRewardData {
    int id = 0;
    int event_id = 0;
    int rank_type = 0; ///< 0: places rank_min to rank_max; else the top group up to rank_max
    int rank_min = 0;  ///< first place of the range
    int rank_max = 0;  ///< last place of the range
    DefsValue::E_RewardType reward_type{};
    int reward_subtype = 0; ///< reward id within its kind
    int reward_value = 0;

    FIELDS(EventRankingRewardData, id, event_id, rank_type, rank_min, rank_max, reward_type, reward_subtype,
           reward_value)
};

} // namespace CSVData
