#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Places travelers explore.
struct EventExplorationPlaceData {
    int id = 0;
    int place_group = 0; ///< the place group
    int order = 0;
    std::string unlock_local;                            ///< localization key of the unlock condition text
    DefsValue::E_ExplorationCondType unlock_cond_type{}; ///< None 0, TravelerInvitation 1
    int unlock_cond_subtype = 0;                         ///< for TravelerInvitation: the traveler the player must have
    int unlock_cond_value = 0;                           ///< value of the condition
    std::string place_name;                              ///< localization key of the place name
    int place_time = 0;                                  ///< seconds one exploration takes, before skill reductions
    int place_fatigue = 0;                               ///< fatigue each exploring traveler gains
    std::string place_atlas;                             ///< atlas name of the place picture
    std::string place_img;                               ///< sprite name of the place picture

    FIELDS(EventExplorationPlaceData, id, place_group, order, unlock_local, unlock_cond_type, unlock_cond_subtype,
           unlock_cond_value, place_name, place_time, place_fatigue, place_atlas, place_img)
};

} // namespace CSVData
