/*
 * Picks a new point around the original place at intervals, and each frame glides and turns a
 * share of the way there.
 */
#include "game/scenery/motion/RandomRangeMovement.h"

#include "engine/math/Random.h"

COMPONENT(RandomRangeMovement)

void RandomRangeMovement::onCreate() {
    _originPosition = _to = transform().localPosition();
    _toRotation = transform().localRotation();
}

Routine RandomRangeMovement::_CoDrawTargets() {
    for (;; co_await engineSeconds(repeatRate)) {
        const Vec2 away = dice().inCircle() * range;
        // Measured from the origin, not from where it is now, so that the draws can't add up and
        // carry it away.
        _to = _originPosition + Vec3{away.x, dice().range(-heightRange, heightRange), away.y};
        _toRotation = Quat::look(_to - transform().localPosition());
    }
}

void RandomRangeMovement::onFrame() {
    // A share of what is left, so it slows down as it comes near.
    const float share = speed * clocks().gameDelta();
    transform().setLocalPosition(lerp(transform().localPosition(), _to, share));
    transform().setLocalRotation(nlerp(transform().localRotation(), _toRotation, share));
}
