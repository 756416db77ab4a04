/*
 * Swings an object like a damped spring: random gusts add to its angular speed, and each frame
 * draws its angles back to the rest rotation.
 */
#include "game/scenery/motion/ApplyWindMovement.h"

#include "engine/math/Random.h"
#include "game/scenery/weather/WeatherController.h"

COMPONENT(ApplyWindMovement)

Routine ApplyWindMovement::_CoGusts() {
    for (;; co_await gameSeconds(dice().range(minInterval, maxInterval))) {
        auto weather = WeatherController::Instance();
        // In the object's own space, a wind along its z tips it about x, and one along its x tips
        // it about z.
        const Vec3 wind = transform().rotation().inverse() * (weather ? weather->Wind() : Vec3{});
        _speed += Vec3{-wind.z, 0, wind.x} * push;
    }
}

void ApplyWindMovement::onFrame() {
    constexpr float weight = 9, drag = 1, longestStep = 0.05f;
    // A longer frame counts as 0.05 seconds, so that a hitch can't fling the spring far past its
    // rest.
    const float delta = std::min(clocks().gameDelta(), longestStep);
    _speed -= (_angles * weight + _speed * drag) * delta;
    _angles += _speed * delta;
    transform().setLocalRotation(_rest * Quat::euler(_angles));
}
