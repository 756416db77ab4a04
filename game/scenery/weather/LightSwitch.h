#pragma once

#include "engine/render/Light.h"
#include "game/scenery/weather/IDayTimeUpdater.h"

/// Lamps come on in the evening, not all in the same moment.
class LightSwitch : public IDayTimeUpdater {
public:
    FIELDS(LightSwitch, targetLights, nightThreshold, randRange)

    std::vector<Ref<Light>> targetLights;
    float nightThreshold = 0.6f, randRange = 0.05f;

    void UpdateDayTime(float time) override;

private:
    void onCreate() override;

    float _randThreshold = 0;
};
