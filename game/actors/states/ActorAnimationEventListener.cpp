/*
 * Forwards the events of animation clips to the target actor, and does nothing while there is no
 * target. Clips call these methods by name through OPERATIONS, so a renamed method also needs its
 * clips changed.
 */
#include "game/actors/states/ActorAnimationEventListener.h"

#include "game/actors/BaseActor.h"
#include "game/actors/parts/AttachPart.h"

COMPONENT(ActorAnimationEventListener)

void ActorAnimationEventListener::DetachPart(AttachPivotType type) {
    if (target) target->DetachActionPart(type, false);
}

void ActorAnimationEventListener::DespawnPart(AttachPivotType type) {
    if (target) target->DetachActionPart(type, true);
}

void ActorAnimationEventListener::TriggerSpotAnimator(std::string trigger) {
    if (target) target->TriggerSpotAnimator(trigger);
}

void ActorAnimationEventListener::PlayAttachmentAnimation(AttachPivotType type, std::string trigger) {
    if (target) target->PlayAttachmentAnimation(type, trigger);
}

void ActorAnimationEventListener::PlayFootStep() {
    if (target) target->PlayFootStepEffect();
}

void ActorAnimationEventListener::AttachObject(std::string path, AttachPivotType pivot) {
    // The leading colons pick the global type, which the method of the same name hides here.
    // Without a target nothing is taken, so no object is left without an owner.
    if (auto thing = target ? ::AttachObject::Take(Asset<Template>::find(path)) : nullptr)
        target->AttachObject(*thing, pivot);
}

void ActorAnimationEventListener::AttachActionPart(std::string path) {
    if (target) AttachPart::Give(Asset<Template>::find(path), *target);
}
