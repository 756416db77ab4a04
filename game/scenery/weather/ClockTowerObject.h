#pragma once

#include "game/Engine.h"

/// Its hands show the time of the device.
class ClockTowerObject : public Component {
public:
    FIELDS(ClockTowerObject, hourNeedle, minNeedle, startHourRot, startMinRot)

    Ref<Object> hourNeedle, minNeedle;       ///< they turn about z
    float startHourRot = 0, startMinRot = 0; ///< at midnight

    void ShowTime(int hour, int minute, int second);

private:
    void onEnable() override { _CoTick(); }
    Routine _CoTick();
};
