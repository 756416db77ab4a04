/*
 * Derives the pose from the time alone, so ShowAt can be called for any moment in any order.
 */
#include "game/scenery/motion/SinWaveMovement.h"

#include "engine/motion/Ease.h"

COMPONENT(SinWaveMovement)

void SinWaveMovement::onCreate() {
    _localEuler = transform().localAngles();
    _localPosition = transform().localPosition();
}

void SinWaveMovement::ShowAt(double time) {
    // With a cycle of 1, a time of 3.5 wraps to 1.5 and folds back to 0.5: halfway up.
    const float share = eased(Ease::InOutSine, pingPong(float(std::fmod(time, 2 * cycle)), cycle) / cycle);
    transform().setLocalAngles(_localEuler + Vec3{lerp(minRotation, maxRotation, share), 0, 0});
    transform().setLocalPosition(_localPosition + Vec3{0, share * height, 0});
}
