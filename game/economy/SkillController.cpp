#include "game/economy/SkillController.h"

#include "game/data/rules/SkillTexts.h"

COMPONENT(SkillController)

/// While nobody has a skill of the type.
float SkillController::GetSkillEffectValue(DefsValue::E_SkillEffectType type) const {
    return DefsFunc::IsSkillAmount(type) ? 0 : 1;
}
