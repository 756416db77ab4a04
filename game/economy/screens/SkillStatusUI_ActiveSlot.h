#pragma once

#include "engine/ui/Image.h"
#include "game/ui/effects/WorldPositionFollow.h"

class SkillElement_Active;

/// The button of one skill. It follows its owner, and is seen while the skill is ready.
class SkillStatusUI_ActiveSlot : public WorldPositionFollow {
public:
    FIELDS(SkillStatusUI_ActiveSlot, skillBtn, skillIcon)
    OPERATIONS(SkillStatusUI_ActiveSlot, OnClickUseSkill)

    void Init(std::shared_ptr<SkillElement_Active> skill);
    const std::shared_ptr<SkillElement_Active>& Element() const { return _activeElement; }
    void Execute(float fElapsed) override;
    void OnClickUseSkill();

private:
    Ref<Object> skillBtn;
    Ref<Image> skillIcon;
    std::shared_ptr<SkillElement_Active> _activeElement;
};
