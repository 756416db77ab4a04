#include "game/quests/QuestController.h"

COMPONENT(QuestController)

void QuestController::UpdateQuest(DefsQuest::E_QuestTermType, int, int) {} // unbuilt
