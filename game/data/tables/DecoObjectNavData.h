#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

struct DecoObjectNavData {
    int id = 0;
    int condition_area_id = 0; ///< a travel area
    int nav_id = 0;            ///< the navigation group that deco objects placed for that area use

    FIELDS(DecoObjectNavData, id, condition_area_id, nav_id)
};

} // namespace CSVData
