#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Daily attendance rewards.
struct AttendanceNormalRewardData {
    int id = 0;          ///< row id (the cycle keeps the ids it drew)
    int type = 0;        ///< reward line of the row
    int slot = 0;        ///< day slot, counted from 1
    int select_rate = 0; ///< weight among the rows of the slot
    DefsValue::E_RewardType reward_type{};
    int reward_id = 0; ///< of RandomAccessory the grade
    int reward_amount = 0;
    uint8_t showing = 0;

    FIELDS(AttendanceNormalRewardData, id, type, slot, select_rate, reward_type, reward_id, reward_amount, showing)
};

} // namespace CSVData
