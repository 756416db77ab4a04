#include "engine/store/Store.h"
#include "game/events/EventWords.h"
#include "game/lobby/MenuUI.h"
#include "game/net/ServerAPI.h"
#include "game/net/WASServerClient.h"
#include "game/net/records/EventUpdateRequest.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"

// Progress lives on the server and its rewards on the device. So that the two never part, a record also stays on the
// device from its change until the server has it, and is then what the next load takes.

std::string EventController::_UnsentKey(int eventIdx) {
    return fmt::format("Event_Unsent_{}_{}", LocalUserInfo::Instance()->User.user_idx, eventIdx);
}

void EventController::UpdateEventInfo(int eventId) {
    auto event = GetRunningEvent(eventId);
    if (!event) return;
    event->eventInfoUpdateTimeChecker = Events::now();
    event->game().writeRecord(*event);
    store().set(_UnsentKey(event->localEventData->eventIdx),
                LocalUserInfo::Instance()->EventJson(*event->localEventData));
    event->isUnsent = true;
    event->updateToServerChecker++;
}

void EventController::UpdateAllEventInfo(Callback<void(bool)> onSent) {
    struct Tally {
        int waiting = 1;
        bool isAllSent = true;
    };
    auto count = [tally = std::make_shared<Tally>(), onSent](int more, bool isSent) {
        tally->isAllSent &= isSent;
        if ((tally->waiting += more) == 0) onSent(tally->isAllSent);
    };
    for (const Info& event : _currentEventsDic) {
        if (_isServerDataSetting || !IsSpecificEventOn(event->id())) continue;
        UpdateEventInfo(event->id());
        count(1, true);
        _SaveDataToServer(event, {this, [count](bool isSent) { count(-1, isSent); }});
    }
    count(-1, true);
}

void EventController::UpdateUdataInfo() {
    if (WASServerClient::Instance().IsConnectNetwork()) return LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
    if (auto lobby = UIManager::Instance().menuUI) lobby->SetAllEventBtnActiveFalse();
}

void EventController::_SaveWhenDue(const Info& event) {
    if (!IsSpecificEventOn(event->id())) return;
    if (std::exchange(event->isQuestSaveDue, false)) UpdateEventInfo(event->id());
    // A game that saves several times in each frame must not put it off for ever.
    constexpr int mostFrames = 60;
    event->updateToServerChecker = std::clamp(event->updateToServerChecker - 1, 0, mostFrames);
    if (event->isUnsent && event->updateToServerChecker == 0 && !event->isEventServerUpdating &&
        event->retryTime <= Events::now())
        _SaveDataToServer(event);
}

void EventController::_SaveDataToServer(const Info& event, Callback<void(bool)> onSent) {
    constexpr double pause = 15;
    WAS::Object::EventUpdateRequest request;
    request.event_idx = event->localEventData->eventIdx;
    request.event_data = LocalUserInfo::Instance()->EventJson(*event->localEventData);
    std::string key = _UnsentKey(request.event_idx);
    store().set(key, request.event_data);
    event->isEventServerUpdating = true;
    event->isUnsent = false;
    event->updateToServerChecker = 0;

    auto arrived = [event, onSent, key, sent = request.event_data](const Json&) {
        event->isEventServerUpdating = false;
        event->retryTime = 0;
        if (store().text(key) == sent) store().remove(key);
        onSent(true);
    };
    auto failed = [event, onSent](const Json*) {
        event->isEventServerUpdating = false;
        event->isUnsent = true;
        bool wasTold = std::exchange(event->retryTime, Events::now() + pause) != 0;
        onSent(false);
        return wasTold;
    };
    WASServerClient::Instance().SendWasPacket(WAS::ServerAPI::Event_UPDATE_USER, request, {this, arrived},
                                              {this, failed});
}
