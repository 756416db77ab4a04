/*
 * Runs one speech bubble through opening, waiting and closing; Execute makes the steps by watching
 * the tween and the time left.
 */
#include "game/travelers/icons/DialogueSlot.h"

#include "game/actors/BaseActor.h"

COMPONENT(DialogueSlot)

void DialogueSlot::Init(DialogueInfo info) {
    _info = std::move(info);
    messageTxt->showPhrase(_info.message);
    _UpdatePosition();
    _Play("Open", E_State::Open);
}

void DialogueSlot::_Play(std::string_view id, E_State state) {
    // Pauses the old tween, so that opening and closing don't run against each other.
    _playing.pause();
    _playing = TweenGroup(object(), id);
    _playing.restart();
    _state = state;
}

void DialogueSlot::Execute(float fElapsed) {
    // A target that has gone ends the bubble without the closing tween; endAction still runs.
    if (!_info.target || (_state == E_State::Close && !_playing.playing())) {
        _state = E_State::None;
        ReturnToPool();
        return _info.endAction();
    }
    if (_state == E_State::Wait && (_info.waitTime -= fElapsed) <= 0) _Play("Close", E_State::Close);
    // Stands after the countdown, so waitTime loses nothing in the call in which opening ends.
    if (_state == E_State::Open && !_playing.playing()) _state = E_State::Wait;
    WorldPositionFollow::Execute(fElapsed);
}

void DialogueSlot::_UpdatePosition() {
    SetTargetPosition(_info.target->transform().position() + _positionOffset);
    WorldPositionFollow::_UpdatePosition();
}
