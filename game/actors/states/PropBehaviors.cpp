/*
 * Animator states that hand a prop to an actor or an animated object, pass the walking speed on to
 * one, or take one away. Some act when the state is entered or left, others wait within it for a
 * delay in seconds or for a share of its progress.
 */
#include "game/actors/states/PropBehaviors.h"

#include "game/actors/BaseActor.h"
#include "game/actors/parts/AccessoryPart.h"
#include "game/data/definitions/DefsAnimation.h"

COMPONENT(AttachActionBehavior)
COMPONENT(AttachUmbrellaBehavior)
COMPONENT(AttachSpotBehavior)
COMPONENT(AttachSpeedBehavior)
COMPONENT(DespawnActionBehavior)
COMPONENT(AttachObjectBehavior)

void AttachActionBehavior::Play(BaseActor& actor, float) {
    if (Once(Seconds() >= delay)) AttachPart::Give(attachActionObjectPrefab, actor);
}

void AttachUmbrellaBehavior::Play(BaseActor& actor, float) {
    if (Once(Seconds() >= delay)) AttachPart::Give(actor.umbrellaPrefab, actor);
}

void AttachSpotBehavior::Enter(BaseActor& actor, Animator&) { actor.AttachSpotObject(attchementPrefab); }

void AttachSpeedBehavior::_Tell(const BaseActor& actor, float speed) const {
    // What belongs to an action goes first; an accessory at the same pivot is told only when there
    // is no such part.
    Ref<AttachPart> part = actor.GetActionPart(type);
    if (!part) part = actor.GetAccessoryPart(type);
    if (part) part->SetFloat(DefsAnimation::param_Speed, speed);
}

void AttachSpeedBehavior::Play(BaseActor& actor, float) { _Tell(actor, actor.astarAI->CurSpeed()); }
// Without this zero the part would keep the last speed that Play told it.
void AttachSpeedBehavior::Exit(BaseActor& actor) { _Tell(actor, 0); }

void DespawnActionBehavior::Enter(BaseActor& actor, Animator&) {
    if (enterDespawn) actor.DetachActionPart(type, true);
}

void DespawnActionBehavior::Exit(BaseActor& actor) {
    if (!enterDespawn) actor.DetachActionPart(type, true);
}

void AttachObjectBehavior::onPlay(Animator&, float progress) {
    // Short of the time the exchange is not evaluated, so waiting doesn't use up the one try. With
    // a target of 0.5, progress 0.4 returns, 0.5 attaches and 0.6 returns again.
    if (progress < targetNormalizedTime || std::exchange(_isDone, true)) return;
    const bool isOwn = boneName.empty() || boneName == name();
    if (auto thing = AttachObject::Take(attchementPrefab))
        thing->Attach(isOwn ? &object() : object().find(boneName, Hidden::Skip));
}
