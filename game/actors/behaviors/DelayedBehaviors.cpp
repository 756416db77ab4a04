#include "game/actors/behaviors/DelayedBehaviors.h"

#include "game/actors/BaseActor.h"
#include "game/actors/parts/AttachPart.h"
#include "game/actors/spots/ActorSpotController.h"
#include "game/scenery/effects/AnimatedObject.h"

COMPONENT(CallActorSpotBehavior)
COMPONENT(SendSpotEventBehavior)
COMPONENT(SendTriggerBehavior)
COMPONENT(AttachEffectBehavior)
COMPONENT(AttachPartBehavior)
COMPONENT(TeleportMovementBehavior)
COMPONENT(WaitingBreakBehavior)

void DelayedBehavior::OnStart(BaseActor& target, float) {
    _pending.stop();
    if (!_Waits()) return _Act(target);
    _pending = _ActLater(&target);
}

Routine DelayedBehavior::_ActLater(Ref<BaseActor> actor) {
    co_await gameSeconds(delay);
    if (actor && actor->object().active()) _Act(*actor);
}

void CallActorSpotBehavior::_Act(BaseActor& actor) { targetSpot->CallActor(actor); }
void SendSpotEventBehavior::_Act(BaseActor&) { targetSpot->RecvSpotEvent(spotEvent); }

void SendTriggerBehavior::_Act(BaseActor&) {
    if (targetAnimatedObject) targetAnimatedObject->SetTrigger(trigger);
}

void AttachEffectBehavior::onCreate() {
    DelayedBehavior::onCreate();
    AttachObject::Prepare(effectPrefab, 3);
}

void AttachEffectBehavior::_Act(BaseActor& actor) {
    auto effect = AttachObject::Take(effectPrefab);
    if (!effect) return;
    effect->Despawn(effectDuration);
    useActorPartPivot ? actor.AttachObject(*effect, type) : effect->Attach(attachPivot ? attachPivot : Ref(&object()));
}

void AttachPartBehavior::onCreate() {
    DelayedBehavior::onCreate();
    for (const auto& prefab : partPrefabs) AttachObject::Prepare(prefab, 3);
}

void AttachPartBehavior::_Act(BaseActor& actor) {
    if (auto part = partPrefabs.empty() ? nullptr : AttachObject::Take(anyOf(partPrefabs)).as<AttachPart>())
        part->AttachActor(actor, false, true);
}

void TeleportMovementBehavior::_Act(BaseActor& actor) { actor.PlaceAt(destinationPivot->transform()); }

void WaitingBreakBehavior::OnStart(BaseActor&, float) {
    _checkWaitingTime.stop();
    if (auto ownerSpot = _owner.as<BaseSpot>()) _checkWaitingTime = _CheckWaitingTime(ownerSpot);
}

Routine WaitingBreakBehavior::_CheckWaitingTime(Ref<BaseSpot> ownerSpot) {
    co_await gameSeconds(maxWaitingTime);
    ownerSpot->ReleaseAll();
}
