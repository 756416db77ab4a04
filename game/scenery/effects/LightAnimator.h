#pragma once

#include "engine/motion/Curve.h"
#include "game/Engine.h"

/// Lets the light on its object flicker.
class LightAnimator : public Component {
public:
    FIELDS(LightAnimator, intensityCurve, speed)

    Curve intensityCurve; ///< times its own intensity, over and over
    float speed = 1;

private:
    void onStart() override;
    void onFrame() override;

    float _intensity = 0;
};
