/*
 * Shows the quest at most once per ScreenChangeQuestInfoTimer. Calls that come too early leave the
 * stored time alone, so they don't prolong the wait.
 */
#include "game/lobby/hud/RightSideMenu.h"

#include "game/framework/time/GameTimer.h"
#include "game/lobby/notices/MenuGroupQuest.h"
#include "game/ui/GlobalFactor.h"

COMPONENT(RightSideMenu)

void RightSideMenu::ShowUpdateTopMenu() {
    double now = GameTimer::Instance().CurrentTime();
    if (now < _lastOpenQuestInfo + GlobalFactor::Instance().ScreenChangeQuestInfoTimer) return;
    _lastOpenQuestInfo = now;
    questGroup->ShowQuest();
}
