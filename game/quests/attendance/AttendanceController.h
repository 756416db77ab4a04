#pragma once

#include "game/framework/loop/GameController.h"
#include "game/framework/loop/IGameNewDay.h"

/// A reward for each day on which the player comes back, out of a cycle that is drawn when it begins.
class AttendanceController : public GameController<AttendanceController>, public IGameNewDay {
public:
    FIELDS(AttendanceController)
    static constexpr int ONE_CYCLE_REWARD_COUNT = 6;

    void SyncData() override { InitAttendanceData(); }
    void BeginDay() override;
    /// Looks at the day and the cycle anew. Only the server is trusted with the day.
    void InitAttendanceData();

    bool IsActiveAttendance() const;
    bool IsEndGetAttendanceNormalReward() const { return !_canGetNormalAttendanceReward; }
    bool IsAttendanceSpecialRewardOn() const;
    int CurrentRewardCount() const; ///< taken in this cycle
    int RemainRewardCount() const { return ONE_CYCLE_REWARD_COUNT - CurrentRewardCount(); }
    int CurrentRewardIdx() const; ///< of today, taken or not

    /// Today's, if it is due. Money takes off at `from`. The screen stays for a moment, untouched, and is then closed.
    void GetReward(Ref<Object> from = nullptr);
    void OpenAttendanceUI();

private:
    void _ResetAttendanceNormalReward();
    void _SetDue(bool isDue);
    Routine _ShowAttendanceResult();

    bool _canGetNormalAttendanceReward = false;
};
