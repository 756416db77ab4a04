#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Stages of a monopoly event.
struct EventMonopolyStageData {
    int id = 0;
    int event_id = 0;
    int stage_idx = 0;                    ///< stage number
    std::string stage_bg_path;            ///< resource path of the stage's background picture
    int stage_id = 0;                     ///< board id of the stage (one fixed board)
    Event_Grade_Type stage_pool_grade{};  ///< grade of the pools used on the stage
    int step_min = 0;                     ///< first board step of the stage
    int step_max = 0;                     ///< last board step of the stage
    int random_reward_slot_count_min = 0; ///< how many spaces of each kind a board has
    int random_reward_slot_count_max = 0;
    int random_event_slot_count_min = 0;
    int random_event_slot_count_max = 0;

    FIELDS(EventMonopolyStageData, id, event_id, stage_idx, stage_bg_path, stage_id, stage_pool_grade, step_min,
           step_max, random_reward_slot_count_min, random_reward_slot_count_max, random_event_slot_count_min,
           random_event_slot_count_max)
};

} // namespace CSVData
