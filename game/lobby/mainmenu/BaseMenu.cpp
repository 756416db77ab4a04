/*
 * Moves the parts of a page as it leaves or arrives. In and Out follow the finger through _Drag;
 * Forward or Reverse then sets a goal, and UpdateInOutMotion carries the parts there frame by
 * frame. ResetPosition ends the slide by putting the state back to None, which makes the next
 * _Drag gather the parts anew.
 */
#include "game/lobby/mainmenu/BaseMenu.h"

#include "game/lobby/mainmenu/MainMenuInOutSlot.h"

void BaseMenu::Init() {
    _openTween = TweenGroup(object(), "Open");
    _closeTween = TweenGroup(object(), "Close");
}

void BaseMenu::Release() { _openTween = _closeTween = {}; }

void BaseMenu::Open(bool bOpenAnim) {
    object().show();
    _closeTween.pause();
    bOpenAnim ? _openTween.restart() : _openTween.finish();
}

void BaseMenu::Close() { _closeTween.restart(); }

void BaseMenu::Execute(float dt) {
    if (object().active()) UpdateInOutMotion(dt);
}

/// Lists make their rows as they need them, so the parts are looked for anew with each slide.
void BaseMenu::_Drag(float fValue, E_InOutState eState) {
    if (_eState != eState) {
        _InOutSlot = object().findAll<MainMenuInOutSlot>();
        _SetOffsets();
    }
    _eState = eState;
    // A finger on the page stops a move that was running by itself.
    _ePlayType = E_InOutPlayType::None;
    _UpdateInOutSlot(fValue);
}

void BaseMenu::_SetOffsets() {
    constexpr float lowestLag = 0.16f;
    Area page = transform().screenArea();
    for (const Ref<MainMenuInOutSlot>& slot : _InOutSlot) {
        // A part whose top lies 500 below that of a page 1000 high gets 0.5 * 0.16 = 0.08; past
        // the lower edge it stays at 0.16.
        float below = (page.max().y - slot->transform().screenArea().max().y) / page.size.y;
        slot->SetOffset(lowestLag * std::clamp(below, 0.f, 1.f));
    }
}

void BaseMenu::_UpdateInOutSlot(float fValue) {
    // Slots take steps, not totals: going from -0.2 to -0.25 hands them -0.05.
    float change = fValue - std::exchange(_fCurrentValue, fValue);
    std::erase(_InOutSlot, nullptr);
    for (const Ref<MainMenuInOutSlot>& slot : _InOutSlot)
        _eState == E_InOutState::In ? slot->In(change) : slot->Out(change);
}

void BaseMenu::Forward(bool bMenuTab) {
    if (_eState == E_InOutState::Out) _fPlayEndValue = 0;
    // A leaving page goes on to the side it was dragged to: -0.3 ends at -1.
    if (_eState == E_InOutState::In) _fPlayEndValue = _fCurrentValue < 0 ? -1 : 1;
    _Play(E_InOutPlayType::Forward, bMenuTab);
}

void BaseMenu::Reverse() {
    if (_eState == E_InOutState::In) _fPlayEndValue = 0;
    // An arriving page goes back where it came from: at -0.05 it was entering from the right, so
    // its goal is 1.
    if (_eState == E_InOutState::Out) _fPlayEndValue = _fCurrentValue < 0 ? 1 : -1;
    _Play(E_InOutPlayType::Reverse, false);
}

void BaseMenu::_Play(E_InOutPlayType ePlayType, bool bMenuTab) {
    _ePlayType = ePlayType;
    _fPlayTime = 0;
    std::erase(_InOutSlot, nullptr);
    for (const Ref<MainMenuInOutSlot>& slot : _InOutSlot) slot->SetAutoMove(_fPlayEndValue, bMenuTab);
}

void BaseMenu::UpdateInOutMotion(float dt) {
    if (_ePlayType == E_InOutPlayType::None) return;
    _fPlayTime += dt;
    _fCurrentValue += (_fPlayEndValue - _fCurrentValue) * std::min(_fPlayTime, 1.f);
    std::erase(_InOutSlot, nullptr);
    for (const Ref<MainMenuInOutSlot>& slot : _InOutSlot) slot->Execute(dt);
    // The parts decide when the move is over, not _fCurrentValue; a page without parts ends at
    // once.
    if (std::ranges::any_of(_InOutSlot, &MainMenuInOutSlot::IsMoving)) return;

    // Hides a page that has left, or one sent back before it arrived. This precedes the reset,
    // which puts the parts back in their places.
    if (_eState == (_ePlayType == E_InOutPlayType::Forward ? E_InOutState::In : E_InOutState::Out)) object().hide();
    ResetPosition();
}

void BaseMenu::ResetPosition() {
    _fCurrentValue = _fPlayEndValue = 0;
    _eState = E_InOutState::None;
    _ePlayType = E_InOutPlayType::None;
    std::erase(_InOutSlot, nullptr);
    for (const Ref<MainMenuInOutSlot>& slot : _InOutSlot) slot->ResetPosition();
}
