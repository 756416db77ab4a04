/*
 * Shows the lobby's button while the series runs and the player knows the camp. It looks again
 * after a tutorial and at each onUpdate; the last claim sets the state before that call, so the
 * button goes at once.
 */
#include "game/quests/beginner/screens/MenuBeginnerQuestButton.h"

#include "game/quests/beginner/BeginnerQuestController.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(MenuBeginnerQuestButton)

void MenuBeginnerQuestButton::onCreate() {
    _messages.Listen(eMESSAGE_CODE::TutorialClear, this, &MenuBeginnerQuestButton::_Refresh);
    if (auto series = BeginnerQuestController::Instance())
        series->onUpdate.add(this, &MenuBeginnerQuestButton::_Refresh);
    _Refresh();
}

void MenuBeginnerQuestButton::_Refresh() {
    const LocalUserInfo& player = *LocalUserInfo::Instance();
    object().setShown(player.BeginnerQuestInfo.state == SavedBeginnerQuest::Running && player.KnowsTheCamp());
}
