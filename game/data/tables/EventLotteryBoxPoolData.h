#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Rewards a ticket of a grade can open.
struct EventLotteryBoxPoolData {
    int id = 0;
    int event_id = 0;
    int grade = 0; ///< the ticket grade the row serves
    Event_Reward_Type reward_type{};
    int reward_id = 0;
    int reward_count = 0;
    int select_rate = 0; ///< weight within the grade

    FIELDS(EventLotteryBoxPoolData, id, event_id, grade, reward_type, reward_id, reward_count, select_rate)
};

} // namespace CSVData
