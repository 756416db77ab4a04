/*
 * Loops a sequence that starts a turn by a random angle about y and then waits for it to end.
 */
#include "game/scenery/motion/SimpleRandomRotationMovement.h"

#include "engine/math/Random.h"
#include "engine/motion/Sequence.h"

COMPONENT(SimpleRandomRotationMovement)

void SimpleRandomRotationMovement::onEnable() {
    transform().setLocalAngles({});
    // The wait outlasts what _Turn starts: with a rotTime of 1, two turns take 2 seconds of the
    // 2.1.
    _rotSeq = sequence()
                  .call(this, &SimpleRandomRotationMovement::_Turn)
                  .wait(rotTime * (reverseRotOn ? 2.1f : 1.1f))
                  .loop(loopCount, loopType);
}

void SimpleRandomRotationMovement::onDisable() {
    _rotSeq.kill();
    // This turn runs apart from the sequence, so it has to be stopped as well.
    _turn.kill();
}

void SimpleRandomRotationMovement::_Turn() {
    auto turn = [this](float side) {
        return spin(this, {0, side * dice().range(rotationMin, rotationMax), 0}, rotTime).ease(moveEase);
    };
    _turn = reverseRotOn ? sequence().append(turn(1)).append(turn(-1)) : turn(1);
}
