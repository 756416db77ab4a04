#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// One row per talent type and level.
struct BaseCampTalentData {
    int id = 0;
    DefsValue::E_BaseCampTalentType talent_type{}; ///< the talent
    int talent_level = 0;                          ///< the level that the row describes
    DefsValue::E_MoneyType fee_type{};             ///< money paid for this level
    int fee_amount = 0;                            ///< amount paid
    UnlockCondition condition{};                   ///< Area_Open or Enviroment_Level: what the level needs
    int condition_value = 0;                       ///< the area id or the environment level
    uint8_t showing = 0;

    FIELDS(BaseCampTalentData, id, talent_type, talent_level, fee_type, fee_amount, condition, condition_value, showing)
};

} // namespace CSVData
