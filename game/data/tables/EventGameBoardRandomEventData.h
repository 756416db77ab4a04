#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Event cards of both dice-board games.
struct EventGameBoardRandomEventData {
    int id = 0;
    int event_id = 0;
    Event_Grade_Type pool_grade{};           ///< the pool the card belongs to (matched against the stage's pool grade)
    int select_rate = 0;                     ///< weight of the card within its pool
    Event_Board_EventCard_Type event_type{}; ///< what the card does

    FIELDS(EventGameBoardRandomEventData, id, event_id, pool_grade, select_rate, event_type)
};

} // namespace CSVData
