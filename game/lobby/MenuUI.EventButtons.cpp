// The lobby's buttons of events.
#include "game/lobby/MenuUI.h"

#include "engine/store/Store.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/EventData.h"
#include "game/data/tables/EventGuideData.h"
#include "game/data/tables/PersonalEventData.h"
#include "game/data/tables/TravelerData.h"
#include "game/economy/MoneyDataController.h"
#include "game/events/EventController.h"
#include "game/events/kit/EventBaseUI.h"
#include "game/events/puzzles/PersonalEventController.h"
#include "game/framework/alarm/AlarmController.h"
#include "game/lobby/guides/OpenGuide.h"
#include "game/lobby/hud/TopButtonMainEventInfo.h"
#include "game/net/WASServerClient.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"
#include "game/ui/params/EventParams.h"

static AlarmController& eventAlarms() { return GamePlayManager::Instance()->GameAlarmController(); }

/// Seasons have none of their own: that of the puzzles never tells of them.
E_AlarmType MenuUI::_GetAlarmType(Event_Game_Type eventGameType) {
    // Finds the alarm by name: the type Exploration looks for EventExploration. When the enum has
    // no such member the result is PersonalEvent, which the callers here read as "no alarm of its
    // own".
    auto alarm = enumType(E_AlarmType()).find("Event" + enumName(eventGameType));
    return alarm ? E_AlarmType(alarm->value) : E_AlarmType::PersonalEvent;
}

void MenuUI::SetAllEventBtnActiveFalse() {
    for (const Ref<Object>& button : eventBtnObj) button->hide();
    // Goes through all event types, not just the running ones, so no dot of an ended event
    // remains. Types that fall back to PersonalEvent are skipped, or this would wipe the dot of
    // the personal event's button.
    for (auto& game : enumType(Event_Game_Type()).members())
        if (E_AlarmType alarm = _GetAlarmType(Event_Game_Type(game.value)); alarm != E_AlarmType::PersonalEvent)
            eventAlarms().RemoveAlarm(alarm);
}

// Without an event, every event button is hidden and the dots are cleared. With one, only the
// button at its index is set up and the others stay as they are.
void MenuUI::SetOpenEventBtn(Found<CSVData::EventData> eventData, bool isNew, bool isAlarm) {
    if (!eventData) return SetAllEventBtnActiveFalse();
    E_AlarmType alarm = _GetAlarmType(eventData->type);
    eventBtnObj.at(size_t(eventData->btnIdx))
        ->get<TopButtonMainEventInfo>()
        ->Show(*eventData, alarm, {this, [this, eventData] { _OnClickOpenEventUI(eventData); }});
    if (alarm == E_AlarmType::PersonalEvent) return; // a season has no dot of its own
    // New wins over alarm: an event that is both gets the blue dot, one that only has an alarm the
    // red one, and one that is neither loses its dot.
    if (!isNew && !isAlarm) return eventAlarms().RemoveAlarm(alarm);
    eventAlarms().UpdateAlarm(alarm, eventData->id, isNew ? E_AlarmActiveInfo::Blue : E_AlarmActiveInfo::Red);
}

// Only switches the button's visibility; the content, tap handler and dot stay as the fuller
// overload left them. Here a missing event changes nothing, whereas there it hides all buttons.
void MenuUI::SetOpenEventBtn(Found<CSVData::EventData> eventData, bool on) {
    if (eventData) eventBtnObj.at(size_t(eventData->btnIdx))->setShown(on);
}

/// Some events begin with the arrival of the traveler that they are about. False when that one is here already.
static bool lendTraveler(const CSVData::EventData& event) {
    // Concerns only exchange events whose first reward is a traveler's ticket. The reward id is
    // then the ticket, and the traveler is found through it.
    if (event.type != Event_Game_Type::ExchangeReward || event.reward_type1 != Event_Reward_Type::TravelerTicket)
        return false;
    auto traveler =
        CSVDataManager::Instance().GetTravelerData(DefsValue::E_TravelerInviteFeeType::Ticket, event.reward_id1);
    TravelerController& travelers = *TravelerController::Instance();
    if (!traveler || travelers.IsHaveTravelerAndTicket(traveler->id)) return false;
    // Besides inviting the traveler, this notes which event the visit belongs to. The true
    // returned below makes the caller leave the event screen closed for this tap.
    travelers.InviteVipTravler(*traveler, false, true);
    LocalUserInfo::Instance()->AddTempTravelerInfo(traveler->id, event.id);
    return true;
}

static void _ShowEventUI(Found<CSVData::EventData> event) {
    if (event->type == Event_Game_Type::Exploration)
        MoneyDataController::Instance()->ExplorationFactory.ShowExplorationUI();
    else if (event->type == Event_Game_Type::Token)
        UIManager::Instance().Show(E_UIType::TokenEventUI, UI::UIParamTokenEventData{event->id, event});
    else if (EventController::Instance()->IsSpecificEventOn(event->id) &&
             !lendTraveler(*event)) // it may just have ended
        UIManager::Instance().Show(E_UIType::EventUI);
}

// The first tap on an event goes through its guide, later ones straight to the event. Whether it
// was tapped is stored per event, for id 12 under EventUI_12.
void MenuUI::_OnClickOpenEventUI(Found<CSVData::EventData> eventData) {
    EventBaseUI::AddEventUIPath(eventData->id, eventData->event_prefab);
    std::string seen = enumName(E_UIType::EventUI) + "_" + std::to_string(eventData->id);
    // During a tutorial the event opens without the guide and without being marked as seen, so the
    // guide still comes at the first tap afterwards.
    if (settings().integer(seen) != 0 || UIManager::Instance().IsTutorialOn) return _ShowEventUI(eventData);
    settings().set(seen, 1);
    auto guide = CSVDataManager::Instance().GetEventGuideData(eventData->id);
    // A missing row and a guide id of -1 both mean that there is no guide. The event was marked as
    // seen just before, so this lookup happens only once for it.
    if (!guide || guide->guide_id == -1) return _ShowEventUI(eventData);
    openGuide(guide->guide_id, {this, [eventData] { _ShowEventUI(eventData); }});
}

// The personal event

void MenuUI::SetPersonalEventBtnOpen(bool open) {
    // The button needs the network as well as an open event. Its dot is updated only while the
    // button is shown.
    personalEventBtnObj->setShown(open && WASServerClient::Instance().IsConnectNetwork());
    if (personalEventBtnObj->shown())
        eventAlarms().UpdateAlarm(E_AlarmType::PersonalEvent, PersonalEventController::Instance()->IsNewMarkOn(),
                                  E_AlarmActiveInfo::Red);
}

void MenuUI::OnClickPersonalEventListShow() {
    _FoldMenus();
    PersonalEventController& events = *PersonalEventController::Instance();
    // A puzzle whose time is over is ended before the list opens, so the list is not shown with it
    // still running.
    if (auto puzzle = events.GetPersonalEventData(); puzzle && PersonalEventController::IsOver(*puzzle))
        events.EndPersonalEvent(*puzzle);
    Callback<void()> showList(this, [] { UIManager::Instance().Show(E_UIType::PersonalPuzzleEventListUI); });
    // The guide comes only before the list's first opening. The same callback is handed on to it,
    // so the list follows the guide.
    if (UIManager::WasOpened(E_UIType::PersonalPuzzleEventListUI)) return showList();
    openGuide(PersonalEventController::guideId, showList);
}
