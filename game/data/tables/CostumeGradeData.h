#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// What costumes of a grade cost and refund.
struct CostumeGradeData {
    int id = 0;
    CostumeGradeType grade{};          ///< the grade, the key of the lookup
    int craft_fee_material_id = 0;     ///< material paid to craft a costume of the grade
    int craft_fee_material_amount = 0; ///< how much of it
    int refund_material_id = 0;        ///< material given for a costume obtained twice
    int refund_amount_min = 0;         ///< fewest units of that refund
    int refund_amount_max = 0;         ///< most units (a uniform whole number from min to max, both included)

    FIELDS(CostumeGradeData, id, grade, craft_fee_material_id, craft_fee_material_amount, refund_material_id,
           refund_amount_min, refund_amount_max)
};

} // namespace CSVData
