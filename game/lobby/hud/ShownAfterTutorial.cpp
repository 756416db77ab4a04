/*
 * Shows or hides its object by whether the page is cleared, once on creation and again with each
 * TutorialClear message.
 */
#include "game/lobby/hud/ShownAfterTutorial.h"

#include "game/state/LocalUserInfo.h"

COMPONENT(ShownAfterTutorial)

void ShownAfterTutorial::onCreate() {
    _messages.Listen(eMESSAGE_CODE::TutorialClear, this, &ShownAfterTutorial::refresh);
    refresh();
}

void ShownAfterTutorial::refresh() { object().setShown(LocalUserInfo::Instance()->IsClearedTutorial(page)); }
