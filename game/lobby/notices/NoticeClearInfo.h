#pragma once

#include "engine/ui/Image.h"
#include "game/Engine.h"
#include "game/framework/MessageListeners.h"

class DailyRequestQuestSlot;
class LocalFont;
namespace Message {
struct GetRewardDailyRequestQuest;
struct NoticeDailyRequestQuestClear;
} // namespace Message

/// Two banners that stay for as long as a reward waits: one for the main quest, or else a traveler's request, and one
/// for an achievement.
class NoticeClearInfo : public Component {
public:
    FIELDS(NoticeClearInfo, questObj, achievementObj, questDescText, achievementDescText, dailyQuestTraveler, questIcon)
    OPERATIONS(NoticeClearInfo, OnClickBtnQuest)

    void OnClickBtnQuest();

private:
    void onCreate() override;
    void onEnable() override { _UpdateAchievementState(false); }
    void _InitEvent();
    void _OnDailyRequestClear(const Message::NoticeDailyRequestQuestClear& message);
    void _OnDailyRequestReward(const Message::GetRewardDailyRequestQuest& message);
    template <class Record> void _OnDailyRequestChange(const Record& message);

    bool _SetClearQuestElement(bool animated);
    void _SetClearDailyQuest(const DailyRequestQuestSlot& slot, bool animated);
    void _UpdateClearQuest(bool animated);
    void _UpdateAchievementState(bool animated);
    static void ShowInfo(Object& banner, bool animated);

    Ref<Object> questObj, achievementObj, questIcon;
    Ref<LocalFont> questDescText, achievementDescText;
    Ref<Image> dailyQuestTraveler;

    int _questClearInfo = 0; ///< the slot of the request that is shown; 0 for none
    MessageListeners _messages;
};
