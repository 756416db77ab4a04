/*
 * Draws a new target rotation at intervals, and each frame turns the object towards it at a
 * limited speed.
 */
#include "game/scenery/motion/RandRotationMovement.h"

#include "engine/math/Random.h"

COMPONENT(RandRotationMovement)

Quat RandRotationMovement::_GenerateRandRotation() const {
    auto angle = [this](RotationType axis, Vec2 limit, float now) {
        // An axis missing from type_ keeps its present angle. The draw is clamped, not scaled:
        // with limits of 90 and 180 and a maxDeltaAngle of 180, half of the draws end at exactly
        // 90.
        return type_ & axis ? clamp(dice().range(0.f, maxDeltaAngle), limit.x, limit.y) : now;
    };
    const Vec3 now = transform().localAngles();
    return Quat::euler({angle(X, angleXLimit, now.x), angle(Y, angleYLimit, now.y), angle(Z, angleZLimit, now.z)});
}

Routine RandRotationMovement::_CoDrawTargets() {
    // The first target is taken at once, without a turn.
    transform().setLocalRotation(_to = _GenerateRandRotation());
    co_await gameSeconds(startDelay);
    for (;; co_await gameSeconds(rotateInterval)) _to = _GenerateRandRotation();
}

void RandRotationMovement::onFrame() {
    if (!DoRotate || transform().localRotation() == _to) return;
    transform().setLocalRotation(
        rotateTowards(transform().localRotation(), _to, maxAngulerSpeed * clocks().gameDelta()));
}
