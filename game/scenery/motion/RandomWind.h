#pragma once

#include "game/Engine.h"

/// The wind, which blows along its object's z. Now and then it turns, and grows or drops.
class RandomWind : public Component {
public:
    FIELDS(RandomWind, windMain, minWindForce, maxWindForce, windForceWeight, minChangeInterval, maxChangeInterval,
           changeSpeed)

    float windMain = 1; ///< how strong it is just now
    float minWindForce = 0.1f, maxWindForce = 5, windForceWeight = 1;
    float minChangeInterval = 10, maxChangeInterval = 60;
    float changeSpeed = 5;

private:
    void onStart() override { _Draw(); }
    void onFrame() override;
    void _Draw();

    Vec3 _toDirection;
    float _toWindForce = 0, _passedTime = 0, _changeTime = 0;
};
