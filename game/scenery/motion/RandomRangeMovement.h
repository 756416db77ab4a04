#pragma once

#include "game/Engine.h"

/// Flits about its place, like a bee.
class RandomRangeMovement : public Component {
public:
    FIELDS(RandomRangeMovement, range, repeatRate, heightRange, speed)

    float range = 4, heightRange = 1.5f;
    float repeatRate = 1; ///< seconds until it wants to be elsewhere
    float speed = 1;

private:
    void onCreate() override;
    void onEnable() override { _CoDrawTargets(); }
    void onFrame() override;
    Routine _CoDrawTargets();

    Vec3 _originPosition, _to; ///< against its parent, which may rise from the sea
    Quat _toRotation;
};
