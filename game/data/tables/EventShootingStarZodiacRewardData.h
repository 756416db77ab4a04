#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Zodiac stars, rewards that the shooting-star, game-board and exchange-reward screens show as a constellation.
struct EventShootingStarZodiacRewardData {
    int id = 0;
    int star_idx = 0; ///< index of the star within the event's constellation
    int event_id = 0;
    int condition_value = 0;
    int can_get_count = 0; ///< how often the star can be taken
    std::string need_prev_star_idx;
    Event_Reward_Type reward_type{}; ///< kind of reward
    int reward_id = 0;               ///< reward id
    int reward_count = 0;

    FIELDS(EventShootingStarZodiacRewardData, id, star_idx, event_id, condition_value, can_get_count,
           need_prev_star_idx, reward_type, reward_id, reward_count)
};

} // namespace CSVData
