#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Guide shown the first time an event's screen opens.
struct EventGuideData {
    int event_id = 0;
    int guide_id = 0; ///< id of the guide popup shown

    FIELDS(EventGuideData, event_id, guide_id)
};

} // namespace CSVData
