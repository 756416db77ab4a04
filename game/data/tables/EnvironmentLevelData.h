#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Base camp's environment levels.
struct EnvironmentLevelData {
    int id = 0;
    int level = 0;                        ///< environment level
    double need_heart_for_next_level = 0; ///< hearts needed to reach the next level
    int area_id = 0;                      ///< travel area that the level requires

    FIELDS(EnvironmentLevelData, id, level, need_heart_for_next_level, area_id)
};

} // namespace CSVData
