#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Movement and behaviour tuning of a traveler, found by id from private_data_id.
struct TravelerPrivateData {
    int id = 0;
    std::string private_local;
    float interaction_range = 0;       ///< the actor's reach for interactions (5)
    float speed = 0;                   ///< speed of the actor's pathfinding follower (2)
    float angular_speed = 0;           ///< turning speed of the follower in degrees per second (180)
    float socialbility = 0;            ///< no reader (0.8)
    float wandering_range = 0;         ///< radius in which a wandering point is chosen (5)
    float wardering_moving_rate = 0;   ///< chance that a wandering traveler moves on when it asks for an action (0.2)
    float wandering_standing_rate = 0; ///< weight of the standing pose among the wandering poses (0.4)
    float wandering_sitting_rate = 0;  ///< weight of the seated pose (0.6)
    float wandering_lying_rate = 0;    ///< weight of the lying pose (0)
    int standing_duration_min = 0;
    int standing_duration_max = 0;
    int sitting_duration_min = 0;
    int sitting_duration_max = 0;
    int lying_duration_min = 0;
    int lying_duration_max = 0;
    float order_action_accept_rate_by_area = 0;
    float order_action_accept_rate_by_traveler = 0;
    float order_action_duration_ratio_by_spot = 0;
    float order_action_cooltime_ratio_by_spot = 0;

    FIELDS(TravelerPrivateData, id, private_local, interaction_range, speed, angular_speed, socialbility,
           wandering_range, wardering_moving_rate, wandering_standing_rate, wandering_sitting_rate,
           wandering_lying_rate, standing_duration_min, standing_duration_max, sitting_duration_min,
           sitting_duration_max, lying_duration_min, lying_duration_max, order_action_accept_rate_by_area,
           order_action_accept_rate_by_traveler, order_action_duration_ratio_by_spot,
           order_action_cooltime_ratio_by_spot)
};

} // namespace CSVData
