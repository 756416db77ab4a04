#include "game/actors/states/PropBehaviors.h"

#include "game/actors/BaseActor.h"
#include "game/actors/parts/AttachPart.h"

COMPONENT(AttachActionBehavior)
COMPONENT(AttachUmbrellaBehavior)
COMPONENT(AttachSpotBehavior)
COMPONENT(DespawnActionBehavior)
COMPONENT(AttachObjectBehavior)

void AttachActionBehavior::Play(BaseActor& actor, float) {
    if (Once(Seconds() >= delay)) AttachPart::Give(attachActionObjectPrefab, actor);
}

void AttachUmbrellaBehavior::Play(BaseActor& actor, float) {
    if (Once(Seconds() >= delay)) AttachPart::Give(actor.umbrellaPrefab, actor);
}

void AttachSpotBehavior::Enter(BaseActor& actor, Animator&) { actor.AttachSpotObject(attchementPrefab); }

void DespawnActionBehavior::Enter(BaseActor& actor, Animator&) {
    if (enterDespawn) actor.DetachActionPart(type, true);
}

void DespawnActionBehavior::Exit(BaseActor& actor) {
    if (!enterDespawn) actor.DetachActionPart(type, true);
}

void AttachObjectBehavior::onPlay(Animator&, float progress) {
    if (progress < targetNormalizedTime || std::exchange(_isDone, true)) return;
    const bool isOwn = boneName.empty() || boneName == name();
    if (auto thing = AttachObject::Take(attchementPrefab))
        thing->Attach(isOwn ? &object() : object().find(boneName, Hidden::Skip));
}
