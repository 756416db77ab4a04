/*
 * Answers which events run, and drives them from frame to frame. Questions about the data and
 * times of one event go through GetRunningEvent, so it counts only while the server can be reached
 * and its own flag is on. Execute refills a new day, switches off what has ended, saves what is
 * due and starts a new load; it does nothing while a load runs. A change of the connection is
 * followed after the frame: it brings the next load forward, or closes the screen and stops the
 * load.
 */
#include "game/events/EventController.h"

#include "game/data/tables/EventSeasonData.h"
#include "game/events/EventWords.h"
#include "game/events/kit/EventBaseUI.h"
#include "game/framework/MessageSender.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/time/GameTimer.h"
#include "game/lobby/MenuUI.h"
#include "game/net/DailyResetDataController.h"
#include "game/net/WASServerClient.h"
#include "game/ui/UIManager.h"

COMPONENT(EventController)

void EventController::onCreate() {
    GameRoutine::onCreate();
    _messages.Listen(eMESSAGE_CODE::ServerStateChange, this, &EventController::_onServerStateChange);
    _messages.Listen(
        eMESSAGE_CODE::MaterialChange,
        {this, [this](const IMessage& told) { _OnChangeEventCraftMaterial(told.as<Message::MaterialChange>().mId); }});
    _messages.Listen(eMESSAGE_CODE::AccessoryChange,
                     {this, [this](const IMessage& told) {
                          _OnChangeEventCraftMaterial(told.as<Message::AccessoryChange>().accId);
                      }});
}

// Questions

Found<CurrentEventInfo> EventController::GetRunningEvent(int eventId) const {
    if (!IsAnyEventOn()) return nullptr;
    // Being in the list is not enough: an event whose time is up stays there, switched off by
    // Execute, until the events are loaded again.
    for (const Info& event : _currentEventsDic)
        if (event->id() == eventId && event->localEventData->isEventOn) return event.get();
    return nullptr;
}

bool EventController::IsAnyEventOn() const {
    // Only the list and the connection are looked at, so this can be true when the last event in
    // the list is already switched off.
    return !_currentEventsDic.empty() && WASServerClient::Instance().IsConnectServerAble();
}

bool EventController::IsSpecificEventOn(int eventId, Event_Game_Type checkType) const {
    return bool(Events::running(eventId, checkType));
}

Found<CSVData::EventData> EventController::GetEventData(int eventId) const {
    auto event = GetRunningEvent(eventId);
    return event ? event->eventData : nullptr;
}

Found<CSVData::EventConstantData> EventController::GetEventConstantData(int eventId) const {
    auto event = GetRunningEvent(eventId);
    return event ? event->constantData : nullptr;
}

Found<DataObject::LocalEventData> EventController::GetEventLocalData(int eventId) const {
    auto event = GetRunningEvent(eventId);
    return event ? event->localEventData : nullptr;
}

double EventController::GetRemainEventTime(int eventId) const {
    auto event = GetRunningEvent(eventId);
    // Can fall below 0 for a moment: with an end at 1000 and now at 1002 it gives -2 until Execute
    // switches the event off.
    return event ? event->eventEndTime - Events::now() : 0;
}

double EventController::GetEventEndTime(int eventId) const {
    auto event = GetRunningEvent(eventId);
    // Without a running event the answer is a time of today and not 0, so callers can't tell from
    // it that the event is missing.
    return event ? event->eventEndTime : GameTimer::Instance().StartCurrentDayTime();
}

std::optional<std::vector<int>> EventController::GetOpenedEventIdList() const {
    if (!WASServerClient::Instance().IsConnectServerAble()) return std::nullopt;
    std::vector<int> ids;
    for (const Info& event : _currentEventsDic)
        if (event->localEventData->isEventOn) ids.push_back(event->id());
    return ids;
}

int EventController::GetEndSoonEventId() const {
    // The first in the order of the schedule wins, even if a later one ends sooner. Exactly three
    // days left is not yet soon.
    for (int id : GetOpenedEventIdList().value_or(std::vector<int>()))
        if (GetRemainEventTime(id) < 3 * GameTimer::ONE_DAY) return id;
    return -1;
}

int EventController::GetEventMainMaterialId(int eventId) const {
    return Events::tables().GetEventMainMaterialId(eventId);
}

// Time and the connection

/// At midnight, or when they are loaded, which each may be later than the others.
void EventController::_RefillDay() {
    if (!IsAnyEventOn()) return;
    DailyResetDataController::Begin(DailyResetDataType::LimitedMainEvent);
    bool hasAnyBegun = false;
    for (const Info& event : _currentEventsDic) {
        if (GameTimer::Instance().IsCompareToday(event->localEventData->dayBegun)) continue;
        // The day is marked on each event's own record, so one that is loaded later still gets its
        // refill, and the next frame skips those that had theirs. The save comes after the refill,
        // to hold both.
        event->localEventData->dayBegun = Events::now();
        event->game().refillDay(*event);
        UpdateEventInfo(event->id());
        hasAnyBegun = true;
    }
    // This runs every frame, so the buttons are only set again when something was refilled.
    if (!hasAnyBegun) return;
    _ShowButtons();
    if (_connectedEventUI) _connectedEventUI->SetStartButtons();
}

void EventController::Execute(float) {
    if (IsLoading()) return;
    _RefillDay();
    // An infinite _nextLoad is never due, and 0 is due at once. Without the server a due load
    // waits, as _nextLoad stays as it is.
    const bool isLoadDue = _nextLoad <= Events::now() && WASServerClient::Instance().IsConnectServerAble();
    bool isAnyOver = isLoadDue || (_season && _season->shop_end_dateTime < Events::now());
    for (const Info& event : _currentEventsDic) {
        // The flag stays off, so isAnyOver comes out true again in each frame until Init can run.
        // If the open screen belongs to the event that just ended, GetRunningEvent finds nothing
        // and Init need not wait.
        if (event->eventEndTime < Events::now()) event->localEventData->isEventOn = false;
        isAnyOver |= !event->localEventData->isEventOn;
        _SaveWhenDue(*event);
    }
    // Loading closes the screen of an event, so whoever plays another one finishes that first.
    if (isAnyOver && !GetRunningEvent(GetCurrentEventUIId())) Init();
}

/// The game may never come back.
void EventController::onPause(bool bPause) {
    if (bPause && !IsLoading()) UpdateAllEventInfo();
}

void EventController::_onServerStateChange() {
    if (_hasBegun) GamePlayManager::Instance()->CallAfterFrame({this, &EventController::_FollowConnection});
}

void EventController::_FollowConnection() {
    if (WASServerClient::Instance().IsConnectNetwork()) {
        // Only a planned load is brought forward; when none is planned, coming back online must
        // not start one.
        if (_nextLoad < never) _nextLoad = 0;
        return IsLoading() ? void() : _ShowButtons();
    }
    if (_connectedEventUI) _connectedEventUI->Close();
    _loading.stop();
    if (auto lobby = UIManager::Instance().menuUI) lobby->SetAllEventBtnActiveFalse();
}
