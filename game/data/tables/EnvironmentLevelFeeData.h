/*
 * Table row pairing a level with its level-up fee, held as a double.
 */
#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

struct EnvironmentLevelFeeData {
    int id = 0;
    int level = 0;
    double level_up_fee = 0;

    FIELDS(EnvironmentLevelFeeData, id, level, level_up_fee)
};

} // namespace CSVData
