#pragma once

#include "game/Engine.h"

/// Something of the world that follows the time of day, from its start to its end.
class IDayTimeUpdater : public Component {
public:
    FIELDS(IDayTimeUpdater)

    /// 0 is full day, 1 full night.
    virtual void UpdateDayTime(float time) = 0;

protected:
    void onStart() override { FollowTheDay(); }
    void onDestroy() override { LeaveTheDay(); }
    void FollowTheDay(); ///< and is told the time at once
    void LeaveTheDay();
};
