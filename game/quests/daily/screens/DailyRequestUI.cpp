/*
 * Shows the day's request slots as a list, or a cover while the controller reports the content as
 * not open. InitQuestInfo subscribes to the request messages, which all lead to _Refresh, and that
 * rebuilds the view from the controller without keeping a copy. Scrolling to a payable request
 * happens once, on opening, so later updates don't move the list under the player.
 */
#include "game/quests/daily/screens/DailyRequestUI.h"

#include "engine/ui/Layout.h"
#include "engine/ui/ScrollView.h"
#include "game/framework/time/GameTimer.h"
#include "game/lobby/guides/OpenGuide.h"
#include "game/quests/daily/DailyRequestQuestController.h"
#include "game/quests/daily/screens/DailyRequestUI_Slot.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/Slots.h"

#include <algorithm>

COMPONENT(DailyRequestUI)

void DailyRequestUI::InitQuestInfo() {
    using enum eMESSAGE_CODE;
    // Drops earlier subscriptions, so a second call without CloseStart doesn't refresh twice per
    // message.
    _messages.StopListening();
    for (eMESSAGE_CODE news :
         {CheckDailyRequestOpenContent, UpdateDailyRequestTravelerData, UpdateDailyRequestQuestSlot,
          UpdateDailyRequestQuestSlotState, GetRewardDailyRequestQuest, ChangeDailyRequestCondtion,
          NoticeDailyRequestQuestClear, NoticeDailyRequestQuestClearCancel})
        _messages.Listen(news, this, &DailyRequestUI::_Refresh);
    // The slot views must exist before _ScrollToFinished looks for one of them.
    _Refresh();
    _ScrollToFinished();
    _CountDown();
}

void DailyRequestUI::_Refresh() {
    DailyRequestQuestController& controller = *DailyRequestQuestController::Instance();
    bool isOpen = controller.IsDailyRequestOpenContent();
    notSyncServer->setShown(!isOpen);
    requests->setShown(isOpen);
    auto& slots = controller.DailyRequestQuestSlotList();
    showSlots(*slot, isOpen ? int(slots.size()) : 0,
              [&](Object& view, int index) { view.get<DailyRequestUI_Slot>()->SetInfo(slots[size_t(index)]); });
}

void DailyRequestUI::_ScrollToFinished() {
    const auto& slots = DailyRequestQuestController::Instance()->DailyRequestQuestSlotList();
    const auto finished = std::ranges::find_if(slots, [](auto& slot) { return slot.IsClearQuest(); });
    ScrollView& list = *requests->get<ScrollView>();
    // Positions are measured below, so the layout has to catch up with the views just filled.
    Layout::arrangeChanged();
    if (!requests->shown() || finished == slots.end()) return list.setOffset({});
    // Relies on _Refresh filling views in slot order: the third slot belongs to the third view.
    const Object& view = requests->findAll<DailyRequestUI_Slot>()[size_t(finished - slots.begin())]->object();
    // Capped at the furthest offset: a view at 900 in a list that reaches 600 gives 600.
    list.setOffset({0, std::min(list.offsetOf(view).y, list.reach().y)});
}

void DailyRequestUI::_CountDown() {
    // When the time runs out this is called again and takes the new day's start, so the clock goes
    // on.
    remainTimeTxt->countDownTo(GameTimer::Instance().StartCurrentDayTime() + GameTimer::ONE_DAY,
                               {TimeStyle::Clock, "local_common_resettime", {this, &DailyRequestUI::_CountDown}});
}

void DailyRequestUI::OnClickGuildUI() {
    constexpr int aboutRequests = 29;
    openGuide(aboutRequests);
}

void DailyRequestUI::OnClickRetry() {
    if (isOnlineOrTell()) DailyRequestQuestController::Instance()->LoadDailyRequestServerData(Urgency::Awaited);
}
