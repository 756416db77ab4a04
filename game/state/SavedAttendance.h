#pragma once

#include "game/state/records/DailyRecords.h"

/// The rewards for coming back each day.
class SavedAttendance {
public:
    static constexpr const char* ATTENDANCE = "Attendace"; // spelled so in every save

    DataObject::LocalAttendance Attendance;

    void SaveAttendanceData();
    /// A new cycle: a row of AttendanceNormalRewardData for each day. With `setClover` the last day brings the ticket
    /// of the traveler who comes for faithful players.
    void ResetAttendanceNormalRewardList(const std::vector<int>& rewards, bool setClover);
};
