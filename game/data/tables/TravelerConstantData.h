#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Steps of the invitation fee scale, in table order from the lowest step up.
struct TravelerConstantData {
    int id = 0;
    int invite_count_step_min = 0; ///< first invitation count of the step
    float invite_fee_scale = 0;

    FIELDS(TravelerConstantData, id, invite_count_step_min, invite_fee_scale)
};

} // namespace CSVData
