#pragma once

#include "engine/motion/Motion.h"
#include "game/Engine.h"

/// Turns about y by some angle, rests, and turns again: a weather vane.
class SimpleRandomRotationMovement : public Component {
public:
    FIELDS(SimpleRandomRotationMovement, moveEase, loopCount, loopType, rotTime, rotationMin, rotationMax, reverseRotOn)

    Ease moveEase = Ease::InOutSine;
    int loopCount = forever;
    Loop loopType{};
    float rotTime = 1, rotationMin = 0, rotationMax = 0;
    bool reverseRotOn = false; ///< and each time to the other side, too

private:
    void onEnable() override;
    void onDisable() override;
    void _Turn();

    Motion _rotSeq, _turn;
};
