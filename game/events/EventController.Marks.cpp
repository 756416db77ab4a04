/*
 * Decides when the lobby button of an event carries a dot, and keeps the buttons and the open
 * event screen in step with what the player has. _ShowButton is the common path: opening or
 * closing a screen, or a change of material, leads to it. _connectedEventUI is the one screen that
 * is open, or null.
 */
#include "game/data/tables/EventSeasonData.h"
#include "game/events/EventWords.h"
#include "game/events/kit/EventBaseUI.h"
#include "game/lobby/MenuUI.h"
#include "game/ui/UIManager.h"

// The buttons of events in the lobby, their dots, and the screen that they open.

static bool _IsClearQuestExist(const CurrentEventInfo& event) {
    return std::ranges::any_of(event.eventQuestList, [](auto& quest) { return quest->IsRewardWaiting(); });
}

static bool _IsCanRefreshQuest(const CurrentEventInfo& event) {
    // The remaining time is also 0 for an event without quests, so hasQuests has to be asked first
    // or its dot would stay on.
    return event.game().hasQuests() && Events::controller().GetEventQuestRefreshRemainTime(event.id()) <= 0;
}

bool EventController::_CheckIsEventMarkOn(const CurrentEventInfo& info) const {
    return Events::isDecoEarned(info) || _IsClearQuestExist(info) || _IsCanRefreshQuest(info) ||
           info.game().canPay(info) || info.game().isWaiting(info);
}

void EventController::_ShowButton(const CurrentEventInfo& info) const {
    auto lobby = UIManager::Instance().menuUI;
    if (!IsSpecificEventOn(info.id())) return;
    if (lobby) lobby->SetOpenEventBtn(info.eventData, _isFirstOpen, _CheckIsEventMarkOn(info));
}

void EventController::_ShowButtons() const {
    for (const Info& event : _currentEventsDic) _ShowButton(*event);
    auto lobby = UIManager::Instance().menuUI;
    // The season is not among the current events, so it gets its button here, with neither the
    // first-open sign nor a dot.
    if (lobby && _season) lobby->SetOpenEventBtn(Events::tables().GetEventData(_season->event_id), false, false);
}

void EventController::_OnChangeEventCraftMaterial(int itemId) {
    if (IsLoading()) return;
    for (const Info& event : _currentEventsDic) _ShowButton(*event);
    if (!_connectedEventUI) return;
    _connectedEventUI->UpdateEventCraft(itemId);
    _connectedEventUI->ShowDots();
}

void EventController::ConnectEventUI(EventBaseUI& eventUI) {
    _connectedEventUI = &eventUI;
    // Cleared before the button is shown again, so that the button gets the new value. The flag is
    // one for all events.
    _isFirstOpen = false;
    if (auto event = GetRunningEvent(eventUI.uiEventId)) _ShowButton(*event);
}

void EventController::CutConnectEventUI() {
    // The id comes from the connected screen, so this has to happen before the pointer is cleared.
    if (auto event = GetRunningEvent(GetCurrentEventUIId()); event && !IsLoading()) _ShowButton(*event);
    _connectedEventUI = nullptr;
}

int EventController::GetCurrentEventUIId() const { return _connectedEventUI ? _connectedEventUI->uiEventId : -1; }
