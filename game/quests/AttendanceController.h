#pragma once

#include "game/framework/Singleton.h"

/// Rewards for coming back each day.
class AttendanceController : public Pebblestone::SingletonMB<AttendanceController> {
public:
    FIELDS(AttendanceController)

    void InitAttendanceData() {}
    bool IsActiveAttendance() const { return false; }
    bool IsEndGetAttendanceNormalReward() const { return true; }
    void OpenAttendanceUI() {}
};
