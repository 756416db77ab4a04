#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// One making recipe of the anvil.
struct DecoMakingData {
    int id = 0;             ///< making id (the linked_making_id of its recipe item)
    int result_deco_id = 0; ///< the deco object made
    std::string deco_grade;
    int making_time = 0; ///< base making time in seconds
    int material_id1 = 0;
    int material_amount1 = 0;
    int material_id2 = 0;
    int material_amount2 = 0;
    int material_id3 = 0;
    int material_amount3 = 0;
    uint8_t showing = 0;

    float MakingTime() const; ///< seconds, as the player's skills shorten them

    FIELDS(DecoMakingData, id, result_deco_id, deco_grade, making_time, material_id1, material_amount1, material_id2,
           material_amount2, material_id3, material_amount3, showing)
};

} // namespace CSVData
