#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Landmarks placed in the world, each with a skill.
struct LandmarkData {
    int id = 0;
    int unlock_condition_area_id = 0; ///< the landmark can be acquired once the last opened area id reaches this id
    std::string name;                 ///< internal name
    std::string local_name;
    std::string local_description; ///< localization key of the description
    int skill_id = 0;              ///< the landmark's skill (SkillData)
    int skill_group_id = 0;        ///< SkillLevelData rows that give the skill's value at each level of the landmark
    std::string assets_bundle;     ///< resource folder of the landmark object
    std::string landmark_prefab;   ///< object name inside that folder
    std::string icon_path;         ///< atlas of the icon
    std::string icon_name;         ///< sprite of the icon
    bool is_gatcha = false;        ///< won in the landmark draw, not by opening its area
    uint8_t showing = 0;

    FIELDS(LandmarkData, id, unlock_condition_area_id, name, local_name, local_description, skill_id, skill_group_id,
           assets_bundle, landmark_prefab, icon_path, icon_name, is_gatcha, showing)
};

} // namespace CSVData
