#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Select_id (int, the group), grade (int, an accessory grade), rate (int, the grade's weight in the group).
struct CraftGradeSelectData {
    int select_id = 0; ///< the group
    int grade = 0;     ///< an accessory grade
    int rate = 0;      ///< the grade's weight in the group

    FIELDS(CraftGradeSelectData, select_id, grade, rate)
};

} // namespace CSVData
