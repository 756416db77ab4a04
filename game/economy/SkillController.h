#pragma once

#include "game/data/Enumerations.h"
#include "game/framework/loop/GameController.h"

class SkillElement;

/// The skills of landmarks, travelers and packages, and what they give together.
class SkillController : public GameController<SkillController> {
public:
    FIELDS(SkillController)

    static std::shared_ptr<SkillElement> MakeSkillElement(int skillId);
    /// All skills of the type together; without one 1 where they multiply, 0 where they add.
    float GetSkillEffectValue(DefsValue::E_SkillEffectType type) const;
};
