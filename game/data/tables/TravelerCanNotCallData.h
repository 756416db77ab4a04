/*
 * Table row that pairs its own id with a traveler id.
 */
#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

struct TravelerCanNotCallData {
    int id = 0;
    int traveler_id = 0;

    FIELDS(TravelerCanNotCallData, id, traveler_id)
};

} // namespace CSVData
