#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Rewards of ordinary spaces and of random reward spaces.
struct EventGameBoardBaseRewardData {
    int id = 0;
    int event_id = 0;
    Event_Grade_Type pool_grade{}; ///< the pool (matched against the stage's pool grade)
    int select_rate = 0;           ///< weight within the pool
    Event_Reward_Type reward_type{};
    int reward_id = 0;
    int reward_count = 0;

    FIELDS(EventGameBoardBaseRewardData, id, event_id, pool_grade, select_rate, reward_type, reward_id, reward_count)
};

} // namespace CSVData
