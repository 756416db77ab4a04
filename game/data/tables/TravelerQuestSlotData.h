#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Slots of the daily traveler requests.
struct TravelerQuestSlotData {
    int id = 0;
    UnlockCondition unlock_condition_type{}; ///< kind of the slot's unlock condition
    int unlock_condition_value = 0;          ///< travel area that opens the slot

    FIELDS(TravelerQuestSlotData, id, unlock_condition_type, unlock_condition_value)
};

} // namespace CSVData
