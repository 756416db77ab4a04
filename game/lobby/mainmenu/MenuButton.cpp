/*
 * Switches a tab between its selected, unselected and locked looks; while it is locked, selecting
 * has no effect.
 */
#include "game/lobby/mainmenu/MenuButton.h"

#include "engine/motion/TweenGroup.h"

COMPONENT(MenuButton)

void MenuButton::SelectTab(bool bSelect) {
    if (_isLock) return;
    _selectTab->setShown(bSelect);
    _notselectTab->setShown(!bSelect);
    TweenGroup(object(), bSelect ? "Open" : "Close").restart();
}

void MenuButton::Lock(bool bLock) {
    _isLock = bLock;
    if (bLock) _selectTab->hide();
    // Without a lock object the unselected look stays visible even when locked.
    _notselectTab->setShown(!bLock || !_lockObj);
    if (_lockObj) _lockObj->setShown(bLock);
}
