#pragma once

#include "game/actors/ActorTypes.h"

/// What the actor beside it does when it has nothing to do.
class WanderingMovementBase : public Component {
public:
    virtual void Init(BaseActor& actor);
    virtual void UpdateData() {}
    /// None is everywhere.
    virtual std::optional<std::vector<int>> GetAvailableGroupIds() const { return std::nullopt; }
    virtual void PlayWandering();
    virtual void StopWandering();
    /// Puts it where it might have wandered to.
    virtual void Resume(int navGroupId) = 0;

protected:
    Ref<BaseActor> _target;
};
