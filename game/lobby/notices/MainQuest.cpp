/*
 * Looks up the quest through the controller and its handler, giving null if either is absent.
 */
#include "game/lobby/notices/MainQuest.h"

#include "game/quests/QuestController.h"
#include "game/quests/QuestHandler.h"

Ref<QuestElement> currentMainQuest() {
    auto quests = QuestController::Instance();
    return quests && quests->QuestHandler() ? quests->QuestHandler()->GetQuest() : nullptr;
}
