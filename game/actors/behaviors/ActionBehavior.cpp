#include "game/actors/behaviors/ActionBehavior.h"

#include "game/actors/InteractiveObject.h"

void ActionBehavior::onCreate() {
    if (!_owner) _owner = get<InteractiveObject>();
    if (_owner) _owner->AddBehavior(*this);
}

void ActionBehavior::TellStart(const std::vector<Ref<ActionBehavior>>& all, BaseActor& actor, UpperBodyAction action,
                               float duration) {
    for (const auto& behavior : all)
        if (behavior) behavior->OnStartAction(actor, action, duration);
}

void ActionBehavior::TellEnd(const std::vector<Ref<ActionBehavior>>& all, BaseActor& actor, UpperBodyAction action) {
    for (const auto& behavior : all)
        if (behavior) behavior->OnEndAction(actor, action);
}
