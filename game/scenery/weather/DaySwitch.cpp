/*
 * Shows or hides its targets by comparing the time with a threshold drawn once at creation.
 */
#include "game/scenery/weather/DaySwitch.h"

#include "engine/math/Random.h"

COMPONENT(DaySwitch)

void DaySwitch::onCreate() { _randThreshold = dayComparison + dice().range(-randRange, randRange); }

void DaySwitch::UpdateDayTime(float time) {
    // Past the threshold, `success` shows the targets; without it, they are hidden.
    for (const Ref<Object>& target : targetObject)
        if (target) target->setShown((time >= _randThreshold) == success);
}
