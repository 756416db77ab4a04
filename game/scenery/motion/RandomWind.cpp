/*
 * Draws a direction, a force and a time to hold them, and eases the object's rotation and windMain
 * towards them each frame until the next draw.
 */
#include "game/scenery/motion/RandomWind.h"

#include "engine/math/Random.h"

COMPONENT(RandomWind)

void RandomWind::_Draw() {
    _passedTime = 0;
    // Height counts for a tenth, which keeps the wind nearly level.
    _toDirection = normalized(dice().inSphere() * Vec3{1, 0.1f, 1});
    _toWindForce = dice().range(minWindForce, maxWindForce) * windForceWeight;
    _changeTime = dice().range(minChangeInterval, maxChangeInterval);
}

void RandomWind::onFrame() {
    _passedTime += clocks().gameDelta();
    if (_passedTime >= _changeTime) _Draw();
    const float share = changeSpeed * clocks().gameDelta();
    transform().setRotation(Quat::look(lerp(transform().forward(), _toDirection, share)));
    windMain = lerp(windMain, _toWindForce, share);
}
