#include "game/framework/MessageSender.h"
#include "game/quests/QuestController.h"
#include "game/quests/beginner/BeginnerQuestController.h"
#include "game/state/SavedBeginnerQuest.h"

// Where messages and the saved state ask the quests.

/// Quests about an amount look at it anew. There are none outside the game scene.
void MessageSender::reportNeed(DefsQuest::E_QuestTermType term) {
    if (Ref<QuestController> quests = QuestController::Instance()) quests->UpdateQuest(term, 0);
}

void SavedBeginnerQuest::CheckBeginnerQuest() {
    if (BeginnerQuestInfo.state == NotStarted) SaveBeginnerQuestData();
    auto controller = BeginnerQuestController::Instance();
    if (controller && BeginnerQuestInfo.state != Running) controller->object().destroy();
}
