#pragma once

#include "engine/fields/Fields.h"
#include "game/data/tables/ShootingStarPace.h"

namespace CSVData {

/// Difficulty curve of the shooting-star game.
struct EventShootingStarBalanceData : ShootingStarPace<EventShootingStarBalanceData> {
    int shootingstar_mid_play_time = 0;     ///< seconds of play at the mid point
    int shootingstar_end_play_time = 0;     ///< seconds of play at the end point
    float shootingstar_first_make_time = 0; ///< seconds between two spawns at the start
    float shootingstar_mid_make_time = 0;   ///< seconds between spawns at mid
    float shootingstar_end_make_time = 0;   ///< seconds between spawns at the end, and the shortest interval ever used
    int shootingstar_first_speed = 0;       ///< fall speed at the start
    int shootingstar_mid_speed = 0;         ///< fall speed at mid
    int shootingstar_end_speed = 0;         ///< fall speed at the end, and the highest ever used
    int shootingstar_first_normal_rate = 0; ///< weight of a normal star at the start
    int shootingstar_first_trash_rate = 0;  ///< weight of a trash star at the start
    int shootingstar_first_item_rate = 0;   ///< weight of an item star at the start
    int shootingstar_mid_normal_rate = 0;   ///< weight of a normal star at mid
    int shootingstar_mid_trash_rate = 0;    ///< weight of a trash star at mid
    int shootingstar_mid_item_rate = 0;     ///< weight of an item star at mid
    int shootingstar_end_normal_rate = 0;   ///< weight of a normal star at the end (lower bound of the normal weight)
    int shootingstar_end_trash_rate = 0;    ///< weight of a trash star at the end (upper bound of the trash weight)
    int shootingstar_end_item_rate = 0;     ///< weight of an item star at the end (lower bound of the item weight)
    int shootingstar_make_min_count = 0;    ///< least stars per spawn in the first phase
    int shootingstar_make_mid_count = 0;    ///< most stars per spawn in the first phase and least in the second
    int shootingstar_make_max_count = 0;    ///< most stars per spawn in the second phase

    FIELDS(EventShootingStarBalanceData, shootingstar_mid_play_time, shootingstar_end_play_time,
           shootingstar_first_make_time, shootingstar_mid_make_time, shootingstar_end_make_time,
           shootingstar_first_speed, shootingstar_mid_speed, shootingstar_end_speed, shootingstar_first_normal_rate,
           shootingstar_first_trash_rate, shootingstar_first_item_rate, shootingstar_mid_normal_rate,
           shootingstar_mid_trash_rate, shootingstar_mid_item_rate, shootingstar_end_normal_rate,
           shootingstar_end_trash_rate, shootingstar_end_item_rate, shootingstar_make_min_count,
           shootingstar_make_mid_count, shootingstar_make_max_count)
};

} // namespace CSVData
