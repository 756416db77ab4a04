/*
 * Plain row describing one costume craft slot: its unlock condition, cool-down, fee and draw
 * settings.
 */
#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Costume craft slots.
struct CostumeCraftSlotData {
    int id = 0;
    int slot_step = 0; ///< the slot's index
    UnlockCondition unlock_condition_type{};
    // Has meaning only together with unlock_condition_type, so change the two as a pair.
    int unlock_condition_value = 0;
    int slot_cooltime = 0;
    int craft_fee = 0;
    int select_grade_max = 0;
    int reward_draw_count = 0;

    FIELDS(CostumeCraftSlotData, id, slot_step, unlock_condition_type, unlock_condition_value, slot_cooltime, craft_fee,
           select_grade_max, reward_draw_count)
};

} // namespace CSVData
