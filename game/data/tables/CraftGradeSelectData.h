#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// How likely a random craft makes an accessory of a grade.
struct CraftGradeSelectData {
    int select_id = 0; ///< the group
    int grade = 0;     ///< an accessory grade
    int rate = 0;      ///< the grade's weight in the group

    FIELDS(CraftGradeSelectData, select_id, grade, rate)
};

} // namespace CSVData
