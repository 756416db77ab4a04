#pragma once

#include "game/actors/InteractiveObject.h"

/// Something that happens when an actor begins or ends an action at a spot. It stands beside that spot, or names it.
class ActionBehavior : public Component {
public:
    FIELDS(ActionBehavior, _owner)

    virtual void OnStartAction(BaseActor&, UpperBodyAction, float) {}
    virtual void OnEndAction(BaseActor&, UpperBodyAction) {}

    static void TellStart(const std::vector<Ref<ActionBehavior>>& all, BaseActor& actor, UpperBodyAction action,
                          float duration);
    static void TellEnd(const std::vector<Ref<ActionBehavior>>& all, BaseActor& actor, UpperBodyAction action);

protected:
    void onCreate() override;

    OptionalRef<InteractiveObject> _owner;
};

/// One that cares for a single action.
class TargetActionBehavior : public ActionBehavior {
public:
    FIELDS(TargetActionBehavior, targetAction)

    UpperBodyAction targetAction = UpperBodyAction::Idle;

    void OnStartAction(BaseActor& actor, UpperBodyAction action, float duration) override {
        if (action == targetAction) OnStart(actor, duration);
    }
    void OnEndAction(BaseActor& actor, UpperBodyAction action) override {
        if (action == targetAction) OnEnd(actor);
    }

protected:
    virtual void OnStart(BaseActor&, float) {}
    virtual void OnEnd(BaseActor&) {}
};
