#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Missions of a token event, run by the quest engine.
struct EventTokenMissionData {
    int id = 0;
    int event_id = 0;
    int order = 0;
    std::string local_mission_name;                 ///< localization key of the mission text
    DefsQuest::E_QuestTermType mission_cond_type{}; ///< quest term counted
    int mission_cond_subtype = 0;                   ///< condition id of the term (which thing is counted)
    int mission_cond_value = 0;                     ///< count that clears the mission
    DefsValue::E_RewardType reward_type{};
    int reward_id = 0;
    int reward_value = 0;
    int navi_unlock_quest = 0; ///< main quest id the player must have reached before the mission's shortcut works

    FIELDS(EventTokenMissionData, id, event_id, order, local_mission_name, mission_cond_type, mission_cond_subtype,
           mission_cond_value, reward_type, reward_id, reward_value, navi_unlock_quest)
};

} // namespace CSVData
