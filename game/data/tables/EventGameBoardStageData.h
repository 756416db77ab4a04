#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Stages of a game-board event, each covering a range of board steps.
struct EventGameBoardStageData {
    int id = 0;
    int event_id = 0;
    int stage_idx = 0;                    ///< stage number, used for the stage title and for the stage's look
    std::string stage_local;              ///< localization key of the stage name
    std::string stage_bg_path;            ///< resource path of the stage's background picture
    int stage_id_start = 0;               ///< first board id of the stage
    int stage_id_end = 0;                 ///< last board id of the stage
    int step_min = 0;                     ///< first board step of the stage
    int step_max = 0;                     ///< last board step of the stage
    Event_Grade_Type stage_pool_grade{};  ///< grade of the reward and event-card pools used on the stage's boards
    int random_reward_slot_count_min = 0; ///< how many spaces of each kind a board has
    int random_reward_slot_count_max = 0;
    int random_event_slot_count_min = 0;
    int random_event_slot_count_max = 0;

    FIELDS(EventGameBoardStageData, id, event_id, stage_idx, stage_local, stage_bg_path, stage_id_start, stage_id_end,
           step_min, step_max, stage_pool_grade, random_reward_slot_count_min, random_reward_slot_count_max,
           random_event_slot_count_min, random_event_slot_count_max)
};

} // namespace CSVData
