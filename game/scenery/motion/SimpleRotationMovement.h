#pragma once

#include "engine/motion/Motion.h"
#include "game/Engine.h"

/// Turns round and round, or to and fro.
class SimpleRotationMovement : public Component {
public:
    FIELDS(SimpleRotationMovement, moveEase, loopCount, loopType, rotTime, rotDir)

    Ease moveEase = Ease::Linear;
    int loopCount = forever;
    Loop loopType{};
    float rotTime = 1;
    Vec3 rotDir; ///< whole turns in that time, about each axis

private:
    void onCreate() override { _originRot = transform().localAngles(); }
    void onEnable() override;
    void onDisable() override { _turn.kill(); }

    Vec3 _originRot;
    Motion _turn;
};
