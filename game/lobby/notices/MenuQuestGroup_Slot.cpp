/*
 * Opens a panel, closes it after _fPlayTime and hides it after the length of the closing tweens.
 * Each step kills the pending _sequence, so an old timer can't close a panel just opened.
 */
#include "game/lobby/notices/MenuQuestGroup_Slot.h"

#include "engine/motion/Sequence.h"
#include "engine/motion/TweenGroup.h"

COMPONENT(MenuQuestGroup_Slot)

void MenuQuestGroup_Slot::ShowInfo() {
    _sequence.kill();
    object().show();
    // An open panel only has its time renewed; one that is closing opens again.
    if (!std::exchange(bOpen, true)) {
        TweenGroup(object(), "CloseQuestInfo").pause();
        TweenGroup(object(), "OpenQuestInfo").restart();
    }
    _sequence = sequence().wait(_fPlayTime).call(this, &MenuQuestGroup_Slot::HideInfo);
}

void MenuQuestGroup_Slot::HideInfo() {
    _sequence.kill();
    bOpen = false;
    TweenGroup closing(object(), "CloseQuestInfo");
    closing.restart();
    _sequence = sequence().wait(closing.length()).call(&object(), &Object::hide);
}

void MenuQuestGroup_Slot::onDisable() {
    _sequence.kill();
    bOpen = false;
    object().hide();
}
