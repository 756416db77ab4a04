#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Fee of opening a preset slot.
struct DecoPresetData {
    int id = 0; ///< the slot, 1 to DECO_PRESET_COUNT
    DefsValue::E_MoneyType fee_type{};
    int fee_amount = 0;

    FIELDS(DecoPresetData, id, fee_type, fee_amount)
};

} // namespace CSVData
