#include "game/events/EventWords.h"
#include "game/lobby/MenuUI.h"
#include "game/net/WASServerClient.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"

// Progress lives on the server and its rewards in the save. So that the two never part, a changed record also stays on
// the device until the server has it, is what the next load takes, and goes there together with the save.

void EventController::UpdateEventInfo(int eventId) {
    constexpr double pause = 30; // some games change all the time, and the whole save goes along
    auto event = GetRunningEvent(eventId);
    if (!event) return;
    event->eventInfoUpdateTimeChecker = Events::now();
    Events::saveRecord(*event);
    if (!event->sendTime) event->sendTime = Events::now() + pause;
}

void EventController::UpdateAllEventInfo() {
    for (const Info& event : _currentEventsDic)
        if (!IsLoading()) UpdateEventInfo(event->id());
    LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
}

void EventController::UpdateUdataInfo() {
    if (WASServerClient::Instance().IsConnectNetwork()) return LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
    if (auto lobby = UIManager::Instance().menuUI) lobby->SetAllEventBtnActiveFalse();
}

void EventController::_SaveWhenDue(CurrentEventInfo& event) {
    if (!IsSpecificEventOn(event.id())) return;
    if (std::exchange(event.isQuestSaveDue, false)) UpdateEventInfo(event.id());
    if (!event.sendTime || *event.sendTime > Events::now()) return;
    event.sendTime.reset();
    LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
}
