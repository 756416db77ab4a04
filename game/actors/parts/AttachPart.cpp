/*
 * Ties a held part to its actor, and unties it before it goes back to the pool.
 */
#include "game/actors/parts/AttachPart.h"

#include "game/actors/BaseActor.h"

COMPONENT(AttachPart)

void AttachPart::Give(const Asset<Template>& prefab, BaseActor& actor) {
    if (auto part = Take(prefab).as<AttachPart>()) part->AttachActor(actor);
}

void AttachPart::AttachActor(BaseActor& actor, bool, bool) {
    _owner = &actor;
    actor.AttachActionPart(*this);
}

void AttachPart::Despawn() {
    // A part that was let go may have cleared its owner, and then leaves the actor alone.
    if (_owner) _owner->DetachActionPart(pivot, true);
    AttachObject::Despawn();
}
