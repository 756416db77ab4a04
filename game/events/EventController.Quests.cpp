/*
 * Restores or draws the quests of each event, times their refresh, and pays their rewards. Quests
 * come from the saved texts if all can be read, otherwise SetNewEventQuest draws one for each
 * slot. Progress only marks the event for saving, while a claimed reward is written and sent at
 * once. The event owns its quests, so a new draw destroys the old ones.
 */
#include "game/data/tables/EventBingoQuestData.h"
#include "game/data/tables/EventQuestData.h"
#include "game/events/EventWords.h"
#include "game/events/kit/EventBaseUI.h"
#include "game/quests/EventQuestHandler.h"
#include "game/quests/QuestController.h"
#include "game/quests/QuestTerms.h"

static constexpr int eventOfOneQuestAtATime = 6;

// For this one event only the first quest without a taken reward is on. Quests that are done, open
// and open become off, on and off.
static void switchQuestsOn(CurrentEventInfo& event) {
    if (event.id() != eventOfOneQuestAtATime) return;
    bool isFirst = true;
    // A finished quest stops the condition before the exchange, so it doesn't use up the flag
    // meant for the next one.
    for (auto& quest : event.eventQuestList) quest->isOn = !quest->IsRewardComplete() && std::exchange(isFirst, false);
}

/// False when there are none, or one that can't be read.
static bool restoreQuests(CurrentEventInfo& event) {
    event.eventQuestList.clear();
    for (const std::string& entry : event.localEventData->questInfoList) {
        auto saved = Events::numbersOf(entry, 3);
        auto row = saved.empty() ? nullptr : Events::tables().GetEventQuestData(saved[0]);
        // The list may be half filled here. The caller then draws a new set, which clears it
        // first.
        if (!row) return false;
        event.addQuest(*row, -1, saved[1], saved[2] == 1);
    }
    switchQuestsOn(event);
    return !event.eventQuestList.empty();
}

void EventController::_SetEventQuestInfo(CurrentEventInfo& info) {
    // Restored quests keep the refresh time they were saved with; newly drawn ones start the wait
    // again.
    if (restoreQuests(info)) return _SetEventQuestRefreshCoolTime(info.id(), false);
    SetNewEventQuest(info.id(), info.eventData->quest_count, true, true);
}

void EventController::SetNewEventQuest(int eventId, int slotCnt, bool isFree, bool doUpdate) {
    auto event = GetRunningEvent(eventId);
    if (!event) return;
    auto possible = Events::tables().GetAllPossibleEventQuestDatas(eventId);
    event->eventQuestList.clear();
    // Slots count from 1. A slot for which nothing is drawn gets no quest, so the list can be
    // shorter than slotCnt.
    for (int slot = 1; slot <= slotCnt; slot++) {
        auto candidates = possible;
        std::erase_if(candidates, [&](auto* row) { return row->slot_id != slot; });
        if (auto* row = Events::draw(candidates)) event->addQuest(*row, -1, 0, false);
    }
    switchQuestsOn(*event);
    // Comes before the record is written, so that the new refresh time is saved along with the new
    // quests. If isFree is false, the running wait goes on unchanged.
    _SetEventQuestRefreshCoolTime(eventId, isFree);
    if (doUpdate) UpdateEventInfo(eventId);
    if (GetCurrentEventUIId() == eventId) _connectedEventUI->SetQuestSlot();
}

void EventController::_SetEventQuestRefreshCoolTime(int eventId, bool reset) {
    auto event = GetRunningEvent(eventId);
    if (!event) return;
    if (reset && event->game().hasQuests()) event->localEventData->refreshLastUpdate = Events::now();
    // Done even when the time is kept, since the quest list has been rebuilt by then.
    if (auto handler = QuestController::Instance()->EventQuestHandler()) handler->Init();
}

double EventController::GetEventQuestRefreshRemainTime(int eventId) const {
    auto event = GetRunningEvent(eventId);
    if (!event || !event->game().hasQuests()) return 0;
    // With a last refresh at 1000 and a wait of 600, this gives 200 at 1400 and 0 from 1600 on.
    return std::max(event->localEventData->refreshLastUpdate + event->constantData->quest_cooltime - Events::now(), 0.);
}

double EventController::GetEventRefreshRemainTime(int eventId) const {
    auto event = Events::running(eventId, Event_Game_Type::GachaPong);
    if (!event) return 0;
    double filled = event->record<DataObject::EventTypeGachaPongData>().refreshEventLastUpdate;
    return std::max(filled + event->constantData->gachacapsule_cooltime - Events::now(), 0.);
}

// The event still owns these quests, and the next draw or load ends their life, so the list is not
// one to keep.
std::vector<Ref<EventQuestElement>> EventController::GetCurrentEventQuests(int eventId) const {
    std::vector<Ref<EventQuestElement>> quests;
    if (auto event = GetRunningEvent(eventId))
        for (auto& quest : event->eventQuestList) quests.emplace_back(quest.get());
    return quests;
}

std::vector<Ref<EventQuestElement>> EventController::GetCurrentAllEventQuests() const {
    std::vector<Ref<EventQuestElement>> quests;
    for (const Info& event : _currentEventsDic)
        for (auto& quest : event->eventQuestList) quests.emplace_back(quest.get());
    return quests;
}

void EventController::UpdateEventQuest(EventQuestElement& questElement) {
    constexpr double pause = 60;
    auto event = GetRunningEvent(questElement.eventId);
    if (!event || IsLoading()) return;
    // Quests of a frequent type ask for a save only when the record was last written over 60
    // seconds ago, the others at each change. The flag is acted on later, by _SaveWhenDue.
    if (!QuestTerms::isFrequent(questElement.QuestType()) || Events::now() - event->eventInfoUpdateTimeChecker > pause)
        event->isQuestSaveDue = true;
    _ShowButton(*event);
    if (_connectedEventUI) _connectedEventUI->UpdateEventQuest(questElement);
}

void EventController::GetEventQuestReward(EventQuestElement& questElement, bool isBingo) {
    int eventId = questElement.eventId, questId = questElement.QuestId();
    // The quest must still be in the list of a running event, so one that a refresh has replaced
    // pays nothing, and one already paid is no longer waiting.
    if (!questElement.IsRewardWaiting() ||
        !std::ranges::count(GetCurrentEventQuests(eventId), Ref<EventQuestElement>(&questElement)))
        return;
    // The reward has to be marked as taken before switchQuestsOn looks for the first open quest,
    // or it would find this one again.
    questElement.GetRewardQuest();
    // Needed for the other events, whose quests switchQuestsOn leaves as they are.
    questElement.isOn = false;
    switchQuestsOn(*GetRunningEvent(eventId));
    if (auto handler = QuestController::Instance()->EventQuestHandler()) handler->CheckAlarm();

    GetEventReward(eventId, QuestRewardOf(questId, isBingo), E_GetItemPrice::EventQuest, questId, false, true);
    // The record was just written by GetEventReward; this sends it now instead of after the usual
    // pause.
    UpdateUdataInfo();
    if (eventId == eventOfOneQuestAtATime && _connectedEventUI) _connectedEventUI->SetQuestSlot();
}

// A bingo row names its own reward type, while the reward of an ordinary quest row is always an
// item.
DefsValue::EventRewardInfo EventController::QuestRewardOf(int questId, bool isBingo) {
    if (isBingo) {
        auto row = Events::tables().GetEventBingoQuestData(questId);
        return Events::reward(row->reward_type, row->reward_id, row->reward_amount);
    }
    auto row = Events::tables().GetEventQuestData(questId);
    return Events::reward(Event_Reward_Type::Item, row->reward_id, row->reward_amount);
}
