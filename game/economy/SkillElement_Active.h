#pragma once

#include "game/data/RewardInfo.h"
#include "game/economy/SkillElement.h"

#include <optional>

/// A skill that brings something each time its pause is over: at a tap, or by itself a second later, once the player
/// can see the counters.
class SkillElement_Active : public SkillElement {
public:
    void Init(double lastUseSkillTime) override;
    void Execute(float elapsed) override;
    void Remove() override;

    bool CanUseSkill() const { return _bUseAble; }
    void SetCanUseSkill(bool canUse);
    double RemainTime() const;

    /// Where it is seen in the world; none while its owner is not there.
    Ref<Object> OwnerObject() const;
    void UseSkill();              ///< at its owner
    void UseSkill(Vec3 position); ///< at a point of the screen

private:
    double _Pause() const;
    DefsValue::RewardInfo _Grant(Vec3 position) const;

    bool _bUseAble = false;
    std::optional<float> _secondsUntilUse;
    double _endCooltime = 0;
};
