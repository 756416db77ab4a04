/*
 * Passes progress reports to those event quests that have the matching term and are switched on.
 * Init takes the list from EventController and must run again whenever that list changes.
 * UpdateQuest then counts, refreshes the dots for clear quests and tells the controller which
 * quest was updated.
 */
#include "game/quests/EventQuestHandler.h"

#include "game/events/EventController.h"
#include "game/events/kit/EventBaseUI.h"

void EventQuestHandler::Init() {
    _currentEventQuests = EventController::Instance()->GetCurrentAllEventQuests();
    CheckAlarm();
}

void EventQuestHandler::UpdateQuest(E_QuestTermType eQuestType, int nCount, int nId) {
    std::vector<Ref<EventQuestElement>> concerned; // an event may draw new quests when it hears of one
    std::ranges::copy_if(_currentEventQuests, std::back_inserter(concerned),
                         [&](auto& quest) { return quest && quest->QuestType() == eQuestType; });
    for (auto& quest : concerned) {
        if (!quest || !quest->isOn) continue;
        bool wasClear = quest->IsClearQuest();
        // The second test of quest covers the case that the reference has gone empty during the
        // update.
        if (!quest->UpdateQuest(nCount, nId, false) || !quest) continue;
        if (wasClear || quest->IsClearQuest()) CheckAlarm();
        EventController::Instance()->UpdateEventQuest(*quest);
    }
}

bool EventQuestHandler::AwaitsPlayTime() const {
    return std::ranges::any_of(_currentEventQuests, [](auto& quest) { return quest && quest->AwaitsPlayTime(); });
}

/// Only the screen of an event has a dot for its quests.
void EventQuestHandler::CheckAlarm() const {
    if (auto screen = EventController::Instance()->GetConnectedEventUI()) screen->ShowDots();
}
