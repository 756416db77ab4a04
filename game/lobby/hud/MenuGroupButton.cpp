/*
 * Swaps the two looks of the button according to whether the TUTORIAL_GET_HEART_ID page is
 * cleared. Each TutorialClear message runs the same check again, after that of the base class.
 */
#include "game/lobby/hud/MenuGroupButton.h"

#include "game/data/definitions/TutorialValue.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(MenuGroupButton)

void MenuGroupButton::_InitEvent() {
    MenuActiveButton::_InitEvent();
    _messages.Listen(eMESSAGE_CODE::TutorialClear, this, &MenuGroupButton::_ChangeNetworkState);
}

void MenuGroupButton::_ChangeNetworkState() {
    MenuActiveButton::_ChangeNetworkState();
    bool isOpen = LocalUserInfo::Instance()->IsClearedTutorial(DefsValue::TutorialValue::TUTORIAL_GET_HEART_ID);
    _ableButton->setShown(isOpen);
    _disableButton->setShown(!isOpen);
}
