/*
 * Hides its object when the game turns to decorating and shows it again on the return to normal;
 * other modes change nothing.
 */
#include "game/scenery/TravelAreaObjectRemover.h"

#include "game/framework/loop/GamePlayMode.h"

COMPONENT(TravelAreaObjectRemover)

void TravelAreaObjectRemover::onStart() { _messages.Listen(this, &TravelAreaObjectRemover::_OnGameModeChange); }

void TravelAreaObjectRemover::_OnGameModeChange(const Message::GameModeChange& change) {
    if (change.nextGamePlayMode == GamePlayMode::DecoObject) object().hide();
    if (change.nextGamePlayMode == GamePlayMode::Normal) object().show();
}
