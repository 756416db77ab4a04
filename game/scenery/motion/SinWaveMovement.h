#pragma once

#include "game/Engine.h"

/// Bobs, and rocks about x.
class SinWaveMovement : public Component {
public:
    FIELDS(SinWaveMovement, maxRotation, minRotation, height, cycle)

    float maxRotation = 45, minRotation = -45;
    float height = 1;
    float cycle = 1; ///< seconds from one end to the other

    void ShowAt(double time);

private:
    void onCreate() override;
    void onFrame() override { ShowAt(clocks().game()); }

    Vec3 _localEuler, _localPosition;
};
