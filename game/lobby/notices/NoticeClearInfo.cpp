/*
 * Drives two banners from quest messages. _UpdateClearQuest chooses for the first: a main quest
 * whose reward waits, else a finished daily request, else nothing. _questClearInfo remembers the
 * slot of the request shown, so later messages can tell whether they concern it. The achievement
 * banner is checked on every enable and on its own message.
 */
#include "game/lobby/notices/NoticeClearInfo.h"

#include "engine/motion/TweenGroup.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/TravelerData.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/messages/DailyRequestMessages.h"
#include "game/lobby/notices/MainQuest.h"
#include "game/quests/AchievementHandler.h"
#include "game/quests/QuestController.h"
#include "game/quests/daily/DailyRequestQuestController.h"
#include "game/ui/UIManager.h"

COMPONENT(NoticeClearInfo)

void NoticeClearInfo::onCreate() {
    _InitEvent();
    _UpdateClearQuest(false);
}

void NoticeClearInfo::_InitEvent() {
    // This can only put the main quest on the banner; if no reward waits, what is shown stays.
    _messages.Listen(eMESSAGE_CODE::MenuNoticeQuestClear, this, [this] { _SetClearQuestElement(true); });
    for (auto code : {eMESSAGE_CODE::MenuNoticeQuestComplete, eMESSAGE_CODE::MenuNoticeQuestRewardComplete})
        _messages.Listen(code, this, [this] { _UpdateClearQuest(true); });
    _messages.Listen(eMESSAGE_CODE::MenuNoticeAchievementComplete, this, [this] { _UpdateAchievementState(true); });
    _messages.Listen(this, &NoticeClearInfo::_OnDailyRequestClear);
    _messages.Listen(this, &NoticeClearInfo::_OnDailyRequestReward);
    _messages.Listen(this, &NoticeClearInfo::_OnDailyRequestChange<Message::NoticeDailyRequestQuestClearCancel>);
    _messages.Listen(this, &NoticeClearInfo::_OnDailyRequestChange<Message::ChangeDailyRequestCondtion>);
    _messages.Listen(eMESSAGE_CODE::UpdateDailyRequestTravelerData, this, [this] { // those of a new day
        // With 0 the banner shows the main quest or nothing, so new request data doesn't matter to
        // it.
        if (_questClearInfo != 0) _UpdateClearQuest(false);
    });
}

void NoticeClearInfo::_OnDailyRequestClear(const Message::NoticeDailyRequestQuestClear& message) {
    // This goes past _UpdateClearQuest, so a request just finished replaces whatever the banner
    // showed, even the main quest.
    if (auto slot = DailyRequestQuestController::Instance()->GetQuestSlot(message.SlotId))
        _SetClearDailyQuest(*slot, true);
}

void NoticeClearInfo::_OnDailyRequestReward(const Message::GetRewardDailyRequestQuest& message) {
    auto slot = DailyRequestQuestController::Instance()->GetQuestSlot(message.SlotId);
    // The condition covers both tests, so a slot that is gone also leads to a new choice.
    slot && slot->IsClearQuest() ? _SetClearDailyQuest(*slot, true) : _UpdateClearQuest(true);
}

template <class Record> void NoticeClearInfo::_OnDailyRequestChange(const Record& message) {
    // A change to another slot leaves the banner alone.
    if (message.SlotId == _questClearInfo) _UpdateClearQuest(false);
}

bool NoticeClearInfo::_SetClearQuestElement(bool animated) {
    Ref<QuestElement> quest = currentMainQuest();
    // Nothing has been touched yet when this returns false, so the caller can go on to a daily
    // request.
    if (!quest || !quest->IsRewardWaiting()) return false;
    _questClearInfo = 0;
    dailyQuestTraveler->object().hide();
    questIcon->show();
    questDescText->showPhrase(quest->ShortDesc());
    ShowInfo(*questObj, animated);
    return true;
}

void NoticeClearInfo::_SetClearDailyQuest(const DailyRequestQuestSlot& slot, bool animated) {
    _questClearInfo = slot.SlotId();
    questIcon->hide();
    dailyQuestTraveler->object().show();
    // The traveler must be in the table, since the result is dereferenced at once.
    dailyQuestTraveler->setSprite(CSVDataManager::Instance().GetTravelerDataInAll(slot.TravelerId())->UiIcon());
    questDescText->show("local_dailyrequest_clear");
    ShowInfo(*questObj, animated);
}

void NoticeClearInfo::_UpdateClearQuest(bool animated) {
    if (_SetClearQuestElement(animated)) return;
    if (auto slot = DailyRequestQuestController::Instance()->GetClearDailyQuest())
        return _SetClearDailyQuest(*slot, animated);
    // Cleared along with the banner, so a later change to the old slot no longer matches.
    _questClearInfo = 0;
    questObj->hide();
}

void NoticeClearInfo::_UpdateAchievementState(bool animated) {
    Ref<AchievementElement> achievement = QuestController::Instance()->AchivementHandler()->GetCompleteAchievement();
    if (!achievement || !achievement->IsRewardWaiting()) return achievementObj->hide();
    achievementDescText->showPhrase(achievement->ShortDesc());
    ShowInfo(*achievementObj, animated);
}

void NoticeClearInfo::ShowInfo(Object& banner, bool animated) {
    // A banner already visible doesn't play its opening again; the caller has already changed its
    // text. Without animation the tweens go straight to their end, even on a visible banner.
    if (animated && banner.shown()) return;
    banner.show();
    TweenGroup opening(banner, "Open");
    animated ? opening.restart() : opening.finish();
}

void NoticeClearInfo::OnClickBtnQuest() { UIManager::Instance().Show(E_UIType::QuestUI); }
