#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Dreaming slots.
struct DreamPictureSlotData {
    int id = 0;
    int slot_idx = 0;                 ///< slot number
    UnlockCondition open_condition{}; ///< kind of the slot's unlock condition
    int open_condition_value = 0;     ///< the travel area that must be opened for the slot to open

    FIELDS(DreamPictureSlotData, id, slot_idx, open_condition, open_condition_value)
};

} // namespace CSVData
