#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Weight of each item grade in a box of a given grade.
struct RandomBoxGradeSelectData {
    int id = 0;
    int box_grade = 0;
    E_RandomBoxRewardType reward_type{};
    int grade = 0; ///< the item grade
    int rate = 0;  ///< weight

    FIELDS(RandomBoxGradeSelectData, id, box_grade, reward_type, grade, rate)
};

} // namespace CSVData
