/*
 * Follows the time of day only while enabled, and since joining tells the time at once, each
 * enabling sets the target right again.
 */
#pragma once

#include "game/scenery/weather/IDayTimeUpdater.h"

/// Shows something only in the depth of the night.
class NightSwitch : public IDayTimeUpdater {
public:
    FIELDS(NightSwitch, targetObject, nightThreshold)

    Ref<Object> targetObject;
    float nightThreshold = 0.9f;

    void UpdateDayTime(float time) override { targetObject->setShown(time >= nightThreshold); }

private:
    // Keeps the base from joining here, as onEnable does it.
    void onStart() override {}
    void onEnable() override { FollowTheDay(); }
    void onDisable() override { LeaveTheDay(); }
};
