/*
 * Holds the parts that show an accepted request: views for its needs, a reward button and one that
 * carries a price. DailyRequestUI_Slot hands it the slot through SetInfo, and only while the state
 * is QuestProgress.
 */
#pragma once

#include "game/Engine.h"

class ClaimButton;
class DailyRequestQuestSlot;
class DailyRequestUI_ProgressSlot_Condition;
class DailyRequestUI_ProgressSlot_GoldCondition;
class PayButton;

/// A request that was accepted: what it needs, what it gives, and what another would cost.
class DailyRequestUI_ProgressSlot : public Component {
public:
    FIELDS(DailyRequestUI_ProgressSlot, conditions, goldCondition, rewardBtn, resetBtn)
    OPERATIONS(DailyRequestUI_ProgressSlot, OnClickReward, OnClickReset)

    void SetInfo(DailyRequestQuestSlot& slot);
    void OnClickReward();
    void OnClickReset();

private:
    void UpdateConditionInfo();
    void UpdateRewardInfo();

    // Like goldCondition, these are RequestNeedViews and listen to their need until Release or the
    // next SetInfo.
    std::vector<Ref<DailyRequestUI_ProgressSlot_Condition>> conditions;
    Ref<DailyRequestUI_ProgressSlot_GoldCondition> goldCondition;
    Ref<ClaimButton> rewardBtn;
    Ref<PayButton> resetBtn;
    Ref<DailyRequestQuestSlot> _dailyRequestData;
};
