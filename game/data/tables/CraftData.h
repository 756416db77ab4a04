#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Crafts that the craft slots offer.
struct CraftData {
    int id = 0;
    int slot_idx = 0;        ///< the craft slot that may offer it
    CraftType craft_type{};  ///< what the craft makes
    int grade_select_id = 0; ///< group of CraftGradeSelectData rows that draws the grade of a random accessory
    int accessory_id = 0;    ///< the accessory made
    int craft_time = 0;      ///< seconds the craft takes
    int material_id1 = 0;
    int material_amount1 = 0;
    int material_id2 = 0;
    int material_amount2 = 0;
    int material_id3 = 0;
    int material_amount3 = 0;
    uint8_t showing = 0;

    FIELDS(CraftData, id, slot_idx, craft_type, grade_select_id, accessory_id, craft_time, material_id1,
           material_amount1, material_id2, material_amount2, material_id3, material_amount3, showing)
};

} // namespace CSVData
