#pragma once

#include "game/framework/Singleton.h"

/// Touches of the world.
class TouchManager : public Pebblestone::SingletonMB<TouchManager> {
public:
    FIELDS(TouchManager)

    float nonTouchTime = 0; ///< seconds since the last touch

    /// Whether a tap on a traveler or a thing of the world does something.
    void SetTouchOnOff(bool canTouch) { _isTravelerCanTouch = canTouch; }
    bool IsTravelerCanTouch() const { return _isTravelerCanTouch; }

private:
    void onFrame() override;

    bool _isTravelerCanTouch = true;
};
