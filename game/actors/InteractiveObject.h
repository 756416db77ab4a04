#pragma once

#include "game/actors/IInteractiveElement.h"

class ActionBehavior;

namespace Pebblestone::Interaction {

/// Base of spots and actors. It tells its behaviors of the actions that are played at it.
class InteractiveObject : public Component, public IInteractiveElement {
public:
    int CurNavGroupId() const override { return _curNavGroupId; }
    virtual float IntractionRange() const { return 10; }
    float InteractionInterval() const override { return 600; }
    bool IsInteractable() const override { return true; }
    InteractionType InteractionObejctType() const override { return InteractionType::Spot; }

    bool ReserveInteraction(BaseActor&) override { return true; }
    void ReleaseActor(BaseActor&) override {}
    void ForceReleaseActor(BaseActor& actor) override { ReleaseActor(actor); }
    virtual void Release() {}
    // The camera sees its piece of land again, and no longer.
    virtual void Resume() {}
    virtual void Pause() {}

    void AddBehavior(ActionBehavior& behavior);
    void OnStartAction(BaseActor& actor, UpperBodyAction action, float duration);
    void OnEndAction(BaseActor& actor, UpperBodyAction action);

protected:
    int _curNavGroupId = NavGroup::Unplaced;

private:
    std::vector<Ref<ActionBehavior>> _targetActorBehaviors;
};

} // namespace Pebblestone::Interaction
