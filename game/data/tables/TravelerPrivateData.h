#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Movement and behaviour tuning of a traveler, found by id from private_data_id.
struct TravelerPrivateData {
    int id = 0;
    std::string private_local;
    float interaction_range = 5; ///< the actor's reach for interactions
    float speed = 2;             ///< speed of the actor's pathfinding follower
    float angular_speed = 180;   ///< how many times a second the follower turns by what is missing
    float socialbility = 0.8f;
    float wandering_range = 5;            ///< radius in which a wandering point is chosen
    float wardering_moving_rate = 0.2f;   ///< chance that a wandering traveler moves on when it asks for an action
    float wandering_standing_rate = 0.4f; ///< weight of the standing pose among the wandering poses
    float wandering_sitting_rate = 0.6f;  ///< weight of the seated pose
    float wandering_lying_rate = 0;       ///< weight of the lying pose
    int standing_duration_min = 1;
    int standing_duration_max = 1;
    int sitting_duration_min = 1;
    int sitting_duration_max = 1;
    int lying_duration_min = 1;
    int lying_duration_max = 1;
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
