/*
 * Plain row that gives one grade its selection weight under one deco gacha type.
 */
#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

struct DecoGahcaGradeSelectData {
    int id = 0;
    DefsValue::E_DecoGachaType gacha_type{};
    int select_rate = 0; ///< weight
    int grade = 0;

    FIELDS(DecoGahcaGradeSelectData, id, gacha_type, select_rate, grade)
};

} // namespace CSVData
