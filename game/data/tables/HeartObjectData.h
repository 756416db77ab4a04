#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Heart-producing objects opened in the travel areas.
struct HeartObjectData {
    int id = 0;
    int idx_num = 0;          ///< position of the object among the objects of its area, from 1
    int area_id = 0;          ///< travel area of the object
    float open_fee_scale = 0; ///< factor of the object's open fee

    FIELDS(HeartObjectData, id, idx_num, area_id, open_fee_scale)
};

} // namespace CSVData
