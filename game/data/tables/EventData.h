#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// One row per event definition.
struct EventData {
    int id = 0;
    int btnIdx = 0; ///< index of the lobby event button that shows the running event
    uint8_t showing = 0;
    std::string local_event_name;
    Event_Game_Type type{};
    int data_id = 0;                      ///< reward group that the drop-rate screen shows
    int quest_count = 0;                  ///< number of event quest slots
    std::vector<int> connected_package;   ///< the shop packages of the event
    std::string event_prefab;             ///< template of the event's screen
    TargetViewTargetType preview_type1{}; ///< what the preview shows
    int preview_id1 = 0;                  ///< the traveler that the event features and lends
    TargetViewTargetType preview_type2{};
    int preview_id2 = 0;
    TargetViewTargetType preview_type3{};
    int preview_id3 = 0;
    Event_Reward_Type reward_type1{}; ///< the featured rewards
    int reward_id1 = 0;
    Event_Reward_Type reward_type2{};
    int reward_id2 = 0;
    Event_Reward_Type reward_type3{};
    int reward_id3 = 0;
    std::string icon_path; ///< atlas name of the event's icon
    std::string icon_name; ///< sprite name of the event's icon inside that atlas

    FIELDS(EventData, id, btnIdx, showing, local_event_name, type, data_id, quest_count, connected_package,
           event_prefab, preview_type1, preview_id1, preview_type2, preview_id2, preview_type3, preview_id3,
           reward_type1, reward_id1, reward_type2, reward_id2, reward_type3, reward_id3, icon_path, icon_name)
};

} // namespace CSVData
