/*
 * Passes the start and end of each action played at this object on to its behaviors, which are
 * listed once however often they are added.
 */
#include "game/actors/InteractiveObject.h"

#include "game/actors/behaviors/ActionBehavior.h"

void InteractiveObject::AddBehavior(ActionBehavior& behavior) { addOnce(_targetActorBehaviors, &behavior); }

void InteractiveObject::OnStartAction(BaseActor& actor, UpperBodyAction action, float duration) {
    ActionBehavior::TellStart(_targetActorBehaviors, actor, action, duration);
}

void InteractiveObject::OnEndAction(BaseActor& actor, UpperBodyAction action) {
    ActionBehavior::TellEnd(_targetActorBehaviors, actor, action);
}
