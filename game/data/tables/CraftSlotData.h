#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Craft slots.
struct CraftSlotData {
    int id = 0;
    int slot_idx = 0;                         ///< slot index
    UnlockCondition unlock_condition{};       ///< condition that opens the slot (see CanOpenCraftSlot)
    int condition_value = 0;                  ///< the area id or environment level of the condition
    UnlockConditionFeeType unlock_fee_type{}; ///< Free, Item or Ruby: how the slot is paid for
    int unlock_fee_value = 0;                 ///< the material paid when the fee type is Item
    int unlock_fee_amount = 0;                ///< the fee's amount

    FIELDS(CraftSlotData, id, slot_idx, unlock_condition, condition_value, unlock_fee_type, unlock_fee_value,
           unlock_fee_amount)
};

} // namespace CSVData
