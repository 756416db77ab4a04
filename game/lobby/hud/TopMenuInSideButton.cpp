/*
 * Plays one tween and pauses the opposite one first, so that the two don't pull at the same
 * button.
 */
#include "game/lobby/hud/TopMenuInSideButton.h"

COMPONENT(TopMenuInSideButton)

void TopMenuInSideButton::Open() {
    TweenGroup(object(), "CloseGroup").pause();
    TweenGroup(object(), "OpenGroup").restart();
}

float TopMenuInSideButton::Close() {
    TweenGroup(object(), "OpenGroup").pause();
    TweenGroup closing(object(), "CloseGroup");
    closing.restart();
    return closing.length();
}
