#pragma once

#include "engine/ui/Image.h"
#include "game/framework/localization/LocalFont.h"

class SkillElement_Active;
namespace Pebblestone::Actor {
class BaseActor;
}

/// What the skill of a special guest brings, and when next. It uses one that is due. `skill-timer` has it.
class SkillRemainTimeObject : public Component {
public:
    FIELDS(SkillRemainTimeObject, skillInfoTxt, remainTimeTxt, skillRewardIcon)

    /// It is hidden for a traveler without such a skill.
    void Init(Pebblestone::Actor::BaseActor& traveler);
    const std::shared_ptr<SkillElement_Active>& SkillElement() const { return _activeSkill; }

private:
    void onFrame() override;
    void _UpdateTime();

    Ref<LocalFont> skillInfoTxt, remainTimeTxt;
    Ref<Image> skillRewardIcon;
    std::shared_ptr<SkillElement_Active> _activeSkill;
    float _updateTimer = 0;
};
