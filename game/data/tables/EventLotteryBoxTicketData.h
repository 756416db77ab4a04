#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// What a ticket of a grade is.
struct EventLotteryBoxTicketData {
    int id = 0;
    int event_id = 0;
    int grade = 0;                   ///< ticket grade, 1 to 6
    Event_Reward_Type reward_type{}; ///< kind of the ticket's reward
    int reward_id = 0;               ///< id of the ticket's reward

    FIELDS(EventLotteryBoxTicketData, id, event_id, grade, reward_type, reward_id)
};

} // namespace CSVData
