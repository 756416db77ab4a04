#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// What a capsule of a grade holds.
struct EventCapsuleRewardPoolData {
    int id = 0;
    int event_id = 0;
    Event_Grade_Type pool_grade{}; ///< the grade the row serves
    int select_rate = 0;           ///< weight within the grade
    int select_max = 0;            ///< cap per event, 0 = none
    Event_Reward_Type reward_type{};
    int reward_id = 0;
    int reward_count = 0;
    Event_Capsule_Type capsule_type{}; ///< look of the capsule: Material 0, Accessory 1, Item 2, Deco 3, Special 4

    FIELDS(EventCapsuleRewardPoolData, id, event_id, pool_grade, select_rate, select_max, reward_type, reward_id,
           reward_count, capsule_type)
};

} // namespace CSVData
