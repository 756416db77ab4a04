#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// How many items of each grade a shop random box of a category offers.
struct ShopRandomBoxPoolData {
    int id = 0;
    E_RandomBoxRewardType category{};
    int grade_1_count = 0; ///< items of each grade
    int grade_2_count = 0;
    int grade_3_count = 0;
    int grade_4_count = 0;
    int grade_5_count = 0;

    FIELDS(ShopRandomBoxPoolData, id, category, grade_1_count, grade_2_count, grade_3_count, grade_4_count,
           grade_5_count)
};

} // namespace CSVData
