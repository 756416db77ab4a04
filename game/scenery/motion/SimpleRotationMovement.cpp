/*
 * Loops one tween from the angles held at creation, restoring them at each enable.
 */
#include "game/scenery/motion/SimpleRotationMovement.h"

COMPONENT(SimpleRotationMovement)

void SimpleRotationMovement::onEnable() {
    transform().setLocalAngles(_originRot);
    _turn = spin(this, _originRot + rotDir * 360, rotTime).ease(moveEase).loop(loopCount, loopType);
}
