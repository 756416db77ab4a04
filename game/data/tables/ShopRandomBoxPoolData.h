#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// How many items of each grade a shop random box of a category offers.
struct ShopRandomBoxPoolData {
    int id = 0;
    E_RandomBoxRewardType category{}; ///< Material 0, Accessory 1, Deco 2, Recipe 3
    int grade_5_count = 0;            ///< five columns: number of items of grades 1 to 5

    FIELDS(ShopRandomBoxPoolData, id, category, grade_5_count)
};

} // namespace CSVData
