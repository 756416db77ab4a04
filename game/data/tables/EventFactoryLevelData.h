#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Per-level production values of the factory slots.
struct EventFactoryLevelData {
    int id = 0;
    int event_id = 0;
    int slot_idx = 0;            ///< slot, counted from 0
    float gold_product_rate = 0; ///< gold production rate of the slot at the row's level

    FIELDS(EventFactoryLevelData, id, event_id, slot_idx, gold_product_rate)
};

} // namespace CSVData
