/*
 * Passes what happens in the game to the beginner quests. Each step of the matching type counts,
 * whether it is on or not; a change asks the controller for a save, sets the alarm anew and tells
 * the listeners. Until Init has found a controller, counts are ignored.
 */
#include "game/quests/beginner/BeginnerQuestHandler.h"

#include "game/quests/beginner/BeginnerQuestController.h"

void BeginnerQuestHandler::Init() {
    _beginnerQuestController = BeginnerQuestController::Instance();
    CheckAlarm();
}

void BeginnerQuestHandler::UpdateQuest(E_QuestTermType eQuestType, int nCount, int nId) {
    if (!_beginnerQuestController) return;
    bool hasChanged = false;
    for (BeginnerQuestElement& quest : _beginnerQuestController->beginnerQuestList) {
        if (quest.QuestType() != eQuestType || !quest.UpdateQuest(nCount, nId, false)) continue;
        _beginnerQuestController->UpdateBeginnerQuest(quest);
        hasChanged = true;
    }
    // However many steps have changed, the alarm and the listeners are served once.
    if (!hasChanged) return;
    CheckAlarm();
    _beginnerQuestController->onUpdate();
}

bool BeginnerQuestHandler::AwaitsPlayTime() const {
    return _beginnerQuestController &&
           std::ranges::any_of(_beginnerQuestController->beginnerQuestList, &QuestElement::AwaitsPlayTime);
}

void BeginnerQuestHandler::CheckAlarm() const {
    _SetAlarm(E_AlarmType::BeginnerQuest, _beginnerQuestController && _beginnerQuestController->CanGetReward());
}
