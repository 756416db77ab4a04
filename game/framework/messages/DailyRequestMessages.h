#pragma once

#include "game/data/RewardInfo.h"
#include "game/framework/Message.h"

namespace Message {

/// Whether daily requests are open was (re)decided.
struct CheckDailyRequestOpenContent : Coded<eMESSAGE_CODE::CheckDailyRequestOpenContent> {};

/// A visiting traveler was recorded for the requests that ask for special travelers.
struct UpdateDailyRequestTravelerData : Coded<eMESSAGE_CODE::UpdateDailyRequestTravelerData> {};

/// A slot received a new request (and was saved).
struct UpdateDailyReuestQuestSlot : Coded<eMESSAGE_CODE::UpdateDailyRequestQuestSlot> {
    int SlotId = 0;
};

/// A slot's state changed (and was saved).
struct UpdateDailyReuestQuestSlotState : Coded<eMESSAGE_CODE::UpdateDailyRequestQuestSlotState> {
    int SlotId = 0;
};

/// The reward of a slot was taken; RewardInfo is the granted reward.
struct GetRewardDailyRequestQuest : Coded<eMESSAGE_CODE::GetRewardDailyRequestQuest> {
    int SlotId = 0;
    DefsValue::RewardInfo RewardInfo;
};

/// A slot's request became fulfilled while its reward is not taken.
struct NoticeDailyRequestQuestClear : Coded<eMESSAGE_CODE::NoticeDailyRequestQuestClear> {
    int SlotId = 0;
};

/// A slot's request was replaced by another condition.
struct ChangeDailyRequestCondtion : Coded<eMESSAGE_CODE::ChangeDailyRequestCondtion> {
    int SlotId = 0;
};

/// A slot's request is no longer fulfilled.
struct NoticeDailyRequestQuestClearCancel : Coded<eMESSAGE_CODE::NoticeDailyRequestQuestClearCancel> {
    int SlotId = 0;
};

} // namespace Message
