#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Special cards that may be dealt in a match-card game.
struct EventMatchCardSpecialData {
    int id = 0;
    int event_id = 0;
    int select_rate = 0;                ///< weight of the card
    Event_MatchCard_SpecialType type{}; ///< the card: None 0, Joker 1, Insight 2, AddTime 3, Shuffle 4

    FIELDS(EventMatchCardSpecialData, id, event_id, select_rate, type)
};

} // namespace CSVData
