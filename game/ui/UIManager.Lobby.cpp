#include "game/ui/UIManager.h"

#include "game/lobby/MenuUI.h"
#include "game/lobby/TopUI.h"
#include "game/tutorial/TutorialUI.h"

// Where the screens ask the lobby.

void UIManager::_KeepByName(Ref<UIBase> screen, E_UIType uiType) {
    if (uiType == E_UIType::MenuUI) menuUI = screen.as<MenuUI>();
    if (uiType == E_UIType::TopUI) topUI = screen.as<TopUI>();
    if (uiType == E_UIType::TutorialUI) tutorialUI = screen.as<TutorialUI>();
    if (screen == menuUI || screen == topUI) lobby.Reset();
}
