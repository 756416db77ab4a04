/*
 * Draws one day of the attendance cycle and plays its claim effect. SetData fills the slot and may
 * be called again after a claim, while DoStartRewardAnimation uses the day that SetData kept.
 */
#include "game/quests/attendance/screens/AttendanceDailyRewardSlot.h"

#include "game/quests/screens/ClaimButton.h"
#include "game/rewards/Rewards.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/RewardIcon.h"

COMPONENT(AttendanceDailyRewardSlot)

void AttendanceDailyRewardSlot::SetData(const DataObject::LocalAttendanceRewardData& day, int currentRewardIdx,
                                        int rewardIdx) {
    _day = day;
    bool isTaken = day.getReward == 1;
    // Indexes start at 0 and days at 1, so index 0 reads as day 1.
    notTodayTxt->show("local_attendance_day", rewardIdx + 1);
    rewardCompleteMark->setShown(isTaken);
    todayBgObj->setShown(rewardIdx == currentRewardIdx);
    notTodayBgObj->setShown(rewardIdx != currentRewardIdx);
    rewardSlot->RewardInit(day.reward_type, day.reward_id, day.reward_amount);
    rewardSlot->object().get<CanvasGroup>()->setAlpha(isTaken ? rewardHideAlpha : 1);
}

// Shows the stamp without touching the saved day; AttendanceUI calls it just before the controller
// takes the reward.
void AttendanceDailyRewardSlot::DoStartRewardAnimation() {
    rewardCompleteMark->show();
    play(*rewardCompleteMark, "Stamp");
    ClaimButton::celebrate(DefsFunc::CreateRewardInfo(_day.reward_type, _day.reward_id, _day.reward_amount),
                           transform().position());
}
