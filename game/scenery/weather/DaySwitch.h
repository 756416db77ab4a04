#pragma once

#include "game/scenery/weather/IDayTimeUpdater.h"

/// Shows things from some time of the evening on, or without `success` only until then. No two switch together.
class DaySwitch : public IDayTimeUpdater {
public:
    FIELDS(DaySwitch, targetObject, dayComparison, success, randRange)

    std::vector<Ref<Object>> targetObject;
    float dayComparison = 0.6f, randRange = 0.05f;
    bool success = true;

    void UpdateDayTime(float time) override;

private:
    void onCreate() override;

    float _randThreshold = 0;
};
