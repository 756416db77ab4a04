/*
 * Opens a panel with its "Show" tweens and closes it with "Hide", pausing the opposite group first
 * so that they don't work against each other.
 */
#include "game/ui/popups/CommonShowHideUI.h"

#include "engine/motion/Sequence.h"
#include "engine/motion/TweenGroup.h"

COMPONENT(CommonShowHideUI)

void CommonShowHideUI::Open() {
    // A pending hide would take away the reopened panel.
    _hiding.kill();
    TweenGroup(object(), "Hide").pause();
    object().show();
    TweenGroup(object(), "Show").restart();
}

bool CommonShowHideUI::Close() {
    if (!IsOpen()) return false;
    TweenGroup(object(), "Show").pause();
    TweenGroup hiding(object(), "Hide");
    hiding.restart();
    _hiding = sequence().wait(hiding.length()).call(this, [this] { object().hide(); });
    return true;
}
