#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// One row per personal puzzle event.
struct PersonalEventData {
    int id = 0; ///< personal event id
    int linked_data_id = 0;
    int target_id = 0;
    std::string unlock_date;
    int unlock_target_id = 0; ///< traveler the player must have for the event to be offered
    int group_id = 0;         ///< decoration group of the completion reward (PersonalEventDecoData)
    std::string puzzle_atlas; ///< atlas holding the puzzle piece sprites
    int puzzleInfoListCount = 0;
    uint8_t showing = 0; ///< 1 = the row is served

    FIELDS(PersonalEventData, id, linked_data_id, target_id, unlock_date, unlock_target_id, group_id, puzzle_atlas,
           puzzleInfoListCount, showing)
};

} // namespace CSVData
