#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Look steps of the factory slots.
struct EventFactorySlotStepData {
    int id = 0;
    int event_id = 0;
    int step_level = 0; ///< slot level from which the step applies
    int step_idx = 0;   ///< look of the products from that level on

    FIELDS(EventFactorySlotStepData, id, event_id, step_level, step_idx)
};

} // namespace CSVData
