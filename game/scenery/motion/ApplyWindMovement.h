#pragma once

#include "game/Engine.h"

/// Hangs from its place. Gusts of the wind push it, and it swings back.
class ApplyWindMovement : public Component {
public:
    FIELDS(ApplyWindMovement, minInterval, maxInterval, push)

    float minInterval = 1, maxInterval = 3; ///< seconds between gusts
    float push = 60;                        ///< degrees a second, from a wind of the strength 1

private:
    void onCreate() override { _rest = transform().localRotation(); }
    void onEnable() override { _CoGusts(); }
    void onFrame() override;
    Routine _CoGusts();

    Quat _rest;
    Vec3 _angles, _speed;
};
