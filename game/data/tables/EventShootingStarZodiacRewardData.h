#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

#include <vector>

namespace CSVData {

/// Zodiac stars, rewards that the shooting-star, game-board and exchange-reward screens show as a constellation.
struct EventShootingStarZodiacRewardData {
    int id = 0;
    int star_idx = 0; ///< index of the star within the event's constellation
    int event_id = 0;
    int condition_value = 0; ///< main material that it costs; on the game board the step that must be passed
    int can_get_count = 0;   ///< how often the star can be taken
    std::vector<int> need_prev_star_idx; ///< stars that must be taken before; negative: none
    Event_Reward_Type reward_type{};
    int reward_id = 0;
    int reward_count = 0;

    FIELDS(EventShootingStarZodiacRewardData, id, star_idx, event_id, condition_value, can_get_count,
           need_prev_star_idx, reward_type, reward_id, reward_count)
};

} // namespace CSVData
