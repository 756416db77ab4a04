#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// What a box of a grade holds.
struct PersonalEventBoxPoolData {
    int data_id = 0;              ///< the box set
    Event_Grade_Type box_grade{}; ///< the grade the row serves
    int select_rate = 0;          ///< weight within the grade
    Event_Reward_Type reward_type{};
    int reward_id = 0;
    int reward_amount = 0;

    FIELDS(PersonalEventBoxPoolData, data_id, box_grade, select_rate, reward_type, reward_id, reward_amount)
};

} // namespace CSVData
