/*
 * Declares the view of a single attendance day, whose content comes in through SetData.
 */
#pragma once

#include "engine/ui/CanvasGroup.h"
#include "game/Engine.h"
#include "game/state/records/DailyRecords.h"

class LocalFont;
class RewardIcon;

/// One day of the cycle.
class AttendanceDailyRewardSlot : public Component {
public:
    FIELDS(AttendanceDailyRewardSlot, rewardSlot, rewardHideAlpha, todayBgObj, notTodayBgObj, notTodayTxt,
           rewardCompleteMark)

    void SetData(const DataObject::LocalAttendanceRewardData& day, int currentRewardIdx, int rewardIdx);
    // Needs an earlier SetData, whose reward it celebrates.
    void DoStartRewardAnimation();

private:
    Ref<RewardIcon> rewardSlot;
    // About 0.59, applied to the reward icon once the day is taken.
    float rewardHideAlpha = 150 / 255.f;
    Ref<Object> todayBgObj, notTodayBgObj, rewardCompleteMark;
    Ref<LocalFont> notTodayTxt;
    // A copy, so later changes to the saved list do not reach it until the next SetData.
    DataObject::LocalAttendanceRewardData _day;
};
