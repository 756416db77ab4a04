/*
 * Plain row that holds the fee of a deco draw next to its two grade selection values.
 */
#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

struct DecoGachaData {
    int id = 0;
    DefsValue::E_MoneyType fee_type{};
    // Counted in the currency that fee_type names.
    int fee_amount = 0;
    int select_grade_normal = 0;
    int select_grade_special = 0;

    FIELDS(DecoGachaData, id, fee_type, fee_amount, select_grade_normal, select_grade_special)
};

} // namespace CSVData
