#include "game/actors/states/PropBehaviors.h"

#include "game/actors/VIPActor.h"
#include "game/actors/parts/AttachPart.h"
#include "game/data/definitions/DefsAnimation.h"

COMPONENT(AttachActionBehavior)
COMPONENT(AttachUmbrellaBehavior)
COMPONENT(AttachSpotBehavior)
COMPONENT(AttachSpeedBehavior)
COMPONENT(AttachTriggerBehavior)
COMPONENT(DespawnActionBehavior)
COMPONENT(ShowActionAccessoryBehavior)
COMPONENT(AttachObjectBehavior)
COMPONENT(GameObjectBehavior)

void AttachActionBehavior::Play(BaseActor& actor, float) {
    if (Once(Seconds() >= delay)) AttachPart::Give(attachActionObjectPrefab, actor);
}

void AttachUmbrellaBehavior::Play(BaseActor& actor, float) {
    if (Once(Seconds() >= delay)) AttachPart::Give(actor.umbrellaPrefab, actor);
}

void AttachSpotBehavior::Enter(BaseActor& actor, Animator&) { actor.AttachSpotObject(attchementPrefab); }

void AttachSpeedBehavior::Play(BaseActor& actor, float) {
    if (auto part = actor.GetActionPart(type)) part->SetFloat(DefsAnimation::param_Speed, actor.astarAI->CurSpeed());
}

void AttachSpeedBehavior::Exit(BaseActor& actor) {
    if (auto part = actor.GetActionPart(type)) part->SetFloat(DefsAnimation::param_Speed, 0);
}

void AttachTriggerBehavior::Enter(BaseActor& actor, Animator&) { actor.PlayAttachmentAnimation(type, trigger); }

void DespawnActionBehavior::Enter(BaseActor& actor, Animator&) {
    if (enterDespawn) actor.DetachActionPart(type, true);
}

void DespawnActionBehavior::Exit(BaseActor& actor) {
    if (!enterDespawn) actor.DetachActionPart(type, true);
}

void ShowActionAccessoryBehavior::Enter(BaseActor& actor, Animator&) {
    if (auto vip = actor.get<VIPActor>(); vip && visible) vip->SetVisibleAcionAccessory(true);
}

void ShowActionAccessoryBehavior::Exit(BaseActor& actor) {
    if (auto vip = actor.get<VIPActor>(); vip && !visible) vip->SetVisibleAcionAccessory(false);
}

void AttachObjectBehavior::onPlay(Animator&, float progress) {
    if (progress < targetNormalizedTime || std::exchange(_isDone, true)) return;
    const bool isOwn = boneName.empty() || boneName == name();
    if (auto thing = AttachObject::Take(attchementPrefab))
        thing->Attach(isOwn ? &object() : object().find(boneName, Hidden::Skip));
}

void GameObjectBehavior::onEnter(Animator&) {
    if (auto found = object().find(objectName)) found->setShown(isActive);
}
