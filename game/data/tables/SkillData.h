#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Skills of landmarks, VIP travelers and packages.
struct SkillData {
    int id = 0;
    DefsValue::E_SkillEnableType skill_enable_type{}; ///< Passive or Active
    DefsValue::E_SkillEffectType skill_effect_type{}; ///< what the skill changes
    std::string skill_effect_local; ///< localization key of the effect text, filled with the level's value
    int skill_cooltime = 0;         ///< cool-down of an active skill
    int acquire_id = 0;             ///< id handed to the effect text (the item or value the skill names)
    std::string icon_path;          ///< atlas of the icon
    std::string icon_name;          ///< sprite of the icon
    int token_usable = 0;

    FIELDS(SkillData, id, skill_enable_type, skill_effect_type, skill_effect_local, skill_cooltime, acquire_id,
           icon_path, icon_name, token_usable)
};

} // namespace CSVData
