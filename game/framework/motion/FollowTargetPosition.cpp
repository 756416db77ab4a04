/*
 * Stores the offset in the target's local space once, then turns it with the target, so the object
 * swings round as that rotates.
 */
#include "game/framework/motion/FollowTargetPosition.h"

COMPONENT(FollowTargetPosition)

void FollowTargetPosition::onCreate() {
    if (target) _offsetPosition = target->transform().toLocal(transform().position());
}

void FollowTargetPosition::onLateFrame() {
    if (!target) return;
    const Transform& other = target->transform();
    transform().setPosition(other.position() + other.rotation() * _offsetPosition);
}
