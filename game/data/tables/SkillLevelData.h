#pragma once

#include "engine/fields/Fields.h"
#include "game/data/Enumerations.h"

namespace CSVData {

/// Skill's values by level.
struct SkillLevelData {
    int id = 0;
    int group_id = 0; ///< skill level group (named by the owner's skill_group_id)
    int level = 0;
    DefsValue::E_MoneyType price_type{};
    int price_value = 0;
    float effect_value = 0;  ///< the skill's value at this level
    int change_cooltime = 0; ///< cool-down change at this level

    FIELDS(SkillLevelData, id, group_id, level, price_type, price_value, effect_value, change_cooltime)
};

} // namespace CSVData
