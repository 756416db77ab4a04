#pragma once

#include "game/framework/loop/GameController.h"

/// Rewards for coming back each day.
class AttendanceController : public GameController<AttendanceController> {
public:
    FIELDS(AttendanceController)

    void InitAttendanceData() {}                                 // unbuilt
    bool IsActiveAttendance() const { return false; }            // unbuilt
    bool IsEndGetAttendanceNormalReward() const { return true; } // unbuilt
    bool IsAttendanceSpecialRewardOn() const { return false; }   // unbuilt
    void OpenAttendanceUI() {}                                   // unbuilt
};
