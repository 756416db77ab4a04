/*
 * Joins the game loop before the subclass's start hooks run, and leaves it before the closing
 * hooks do.
 */
#include "game/ui/effects/BaseWorldPositionUI.h"

void BaseWorldPositionUI::onStart() {
    _JoinGameLoop();
    _Init();
    _InitEvent();
}

void BaseWorldPositionUI::onDestroy() {
    EffectLayer::onDestroy();
    _Remove();
    _RemoveEvent();
}

void BaseWorldPositionUI::Execute(float fElapsed) {
    if (_graphicPool) _graphicPool->Execute(fElapsed);
}
