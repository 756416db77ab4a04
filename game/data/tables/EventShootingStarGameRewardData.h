/*
 * Describes one possible reward of an event's game, with its weight, kind, id and count.
 */
#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Rewards of a shooting-star game.
struct EventShootingStarGameRewardData {
    int id = 0;
    int event_id = 0;
    int select_rate = 0; ///< weight
    // Empty braces give the enumeration's zero value until a row sets it.
    Event_Reward_Type reward_type{};
    int reward_id = 0;
    int reward_count = 0;

    FIELDS(EventShootingStarGameRewardData, id, event_id, select_rate, reward_type, reward_id, reward_count)
};

} // namespace CSVData
