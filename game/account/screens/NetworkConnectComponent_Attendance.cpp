/*
 * Leaves the connection out: the inherited messages only make it ask again, and without a
 * controller it stays hidden.
 */
#include "game/account/screens/NetworkConnectComponent_Attendance.h"

#include "game/quests/attendance/AttendanceController.h"

COMPONENT(NetworkConnectComponent_Attendance)

void NetworkConnectComponent_Attendance::_ChangeNetworkState() {
    auto attendance = AttendanceController::Instance();
    object().setShown(attendance && attendance->IsActiveAttendance());
}
