#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Cells of a bingo board.
struct EventBingoSlotData {
    int id = 0;
    int event_id = 0;
    int slot_id = 0;          ///< the cell, from 1, row by row
    Event_Grade_Type grade{}; ///< grade of the quests the cell may hold

    FIELDS(EventBingoSlotData, id, event_id, slot_id, grade)
};

} // namespace CSVData
