/*
 * Puts an accessory on an actor and takes it off again, by a timer if it is an instant one.
 */
#include "game/actors/parts/AccessoryPart.h"

#include "game/actors/BaseActor.h"
#include "game/framework/loop/GamePlayManager.h"

COMPONENT(AccessoryPart)

/// The actor keeps the time, as the part may be hidden under another.
void AccessoryPart::AttachActor(BaseActor& actor, bool playAnimation, bool) {
    _owner = &actor;
    actor.AttachAccesory(*this, playAnimation, isInstantAccessoryPart);
    // A part that is attached again must not be despawned by its earlier timer.
    _expiry.stop();
    if (isInstantAccessoryPart)
        _expiry = GamePlayManager::_FrameRoutine(actor, despawnTime, {this, [this] { Despawn(); }});
}

void AccessoryPart::Despawn() {
    _expiry.stop();
    if (_owner && isInstantAccessoryPart) _owner->DetachInstantAccessory(*this);
    // Another part may have taken the pivot since, and that one must stay on.
    if (_owner && _owner->GetAccessoryPart(pivot) == this) _owner->DetachAccessory(pivot, true);
    AttachPart::Despawn();
}
