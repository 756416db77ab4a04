#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Fee of opening an invite slot of the island.
struct DecoInviteSlotConditionData {
    int id = 0; ///< the slot
    DefsValue::E_MoneyType fee_type{};
    int fee_amount = 0;

    FIELDS(DecoInviteSlotConditionData, id, fee_type, fee_amount)
};

} // namespace CSVData
