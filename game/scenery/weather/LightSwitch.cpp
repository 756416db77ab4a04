/*
 * Each switch draws its threshold once at creation and compares every time update with that same
 * draw.
 */
#include "game/scenery/weather/LightSwitch.h"

#include "engine/math/Random.h"

COMPONENT(LightSwitch)

void LightSwitch::onCreate() { _randThreshold = nightThreshold + dice().range(-randRange, randRange); }

void LightSwitch::UpdateDayTime(float time) {
    for (const Ref<Light>& light : targetLights)
        if (light) light->setEnabled(time >= _randThreshold);
}
