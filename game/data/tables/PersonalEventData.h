#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// One row per personal puzzle event.
struct PersonalEventData {
    int id = 0;
    int linked_data_id = 0;   ///< box set; 2: 10 puzzle pieces, else 5; 3: grants the decorations of group_id
    int target_id = 0;        ///< the traveler that the puzzle shows; the decoration when linked_data_id is 3
    std::string unlock_date;  ///< month/day/year from which it may be played
    int unlock_target_id = 0; ///< traveler the player must have for the event to be offered
    int group_id = 0;         ///< decoration group of the completion reward (PersonalEventDecoData)
    std::string puzzle_atlas; ///< template of the scene that the puzzle shows
    int puzzleInfoListCount = 0;
    uint8_t showing = 0;

    /// Seconds since 1970; 0 when unlock_date is no date.
    double GetUnlockDate() const;

    FIELDS(PersonalEventData, id, linked_data_id, target_id, unlock_date, unlock_target_id, group_id, puzzle_atlas,
           puzzleInfoListCount, showing)
};

} // namespace CSVData
