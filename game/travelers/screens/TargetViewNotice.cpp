/*
 * Opens a notice, holds it for _fPlayTime seconds, then plays its closing for as long again before
 * hiding it. One _sequence carries both waits, so each step kills the pending one.
 */
#include "game/travelers/screens/TargetViewNotice.h"

#include "engine/motion/Sequence.h"
#include "game/ui/Words.h"

void TargetViewNotice::ShowInfo() {
    _root->show();
    TweenGroup(object(), "CloseQuestInfo").pause();
    // A notice already open plays its update and starts its wait anew.
    play(object(), _eState == E_State::Show ? "UpdateCount" : "OpenQuestInfo");
    _eState = E_State::Show;
    _sequence.kill();
    _sequence = sequence().wait(_fPlayTime).call(this, &TargetViewNotice::HideInfo);
}

void TargetViewNotice::HideInfo() {
    if (std::exchange(_eState, E_State::Hide) == E_State::Hide) return;
    TweenGroup(object(), "OpenQuestInfo").pause();
    play(object(), "CloseQuestInfo");
    _sequence.kill();
    _sequence = sequence().wait(_fPlayTime).call(this, &TargetViewNotice::_End);
}

void TargetViewNotice::_End() {
    _sequence.kill();
    _eState = E_State::None;
    _root->hide();
}

void TargetViewNotice::onDisable() {
    _messages.StopListening();
    _End();
}
