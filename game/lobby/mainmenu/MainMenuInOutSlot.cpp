/*
 * Moves one slot sideways and fades it, by a finger or on its own. Drag steps add up in
 * `_fDelayTime`, and nothing moves until their sum reaches `_offset`; after that the position is
 * derived from the sum and `_Place` applies it. SetAutoMove hands the position to Execute, and the
 * next drag takes it back. The sign of `_fDelayTime` keeps the side throughout.
 */
#include "game/lobby/mainmenu/MainMenuInOutSlot.h"

#include "game/ui/UIManager.h"

#include <cmath>

COMPONENT(MainMenuInOutSlot)

void MainMenuInOutSlot::_Drag(float fValue, E_InOutState eState) {
    _bAutoMove = false;
    UpdateSlot(fValue, eState);
}

void MainMenuInOutSlot::UpdateSlot(float fValue, E_InOutState eState) {
    _eState = eState;
    _fDelayTime += fValue;
    if (std::abs(_fDelayTime) < _offset) return;
    if (eState != E_InOutState::None) {
        float lag = eState == E_InOutState::Out ? _offset : -_offset;
        // With an offset of 0.1 and a sum of -0.3, a slot coming in stands at -0.2 and one going
        // out at -0.4.
        _fCurrentValue = std::copysign(std::clamp(std::abs(_fDelayTime) + lag, 0.f, 1.f), _fDelayTime);
    }
    _Place();
}

void MainMenuInOutSlot::SetAutoMove(float fEndValue, bool bMenuTab) {
    _bAutoMove = true;
    _fPlayTime = 0;
    _fPlayEndValue = fEndValue;
    // Falls back below the offset but keeps the side, so that Execute has something to count up
    // before it moves.
    if (bMenuTab) _fDelayTime = std::copysign(0.01f, _fDelayTime);
}

void MainMenuInOutSlot::Execute(float dt) {
    if (!_bAutoMove) return;
    if (std::abs(_fDelayTime) < _offset) {
        _fDelayTime += std::copysign(dt, _fDelayTime);
        return;
    }
    _fPlayTime += dt;
    // The share of the remaining way grows with the time played, reaching all of it after one
    // second.
    _fCurrentValue += (_fPlayEndValue - _fCurrentValue) * std::min(_fPlayTime, 1.f);
    _bAutoMove = std::abs(_fPlayEndValue - _fCurrentValue) >= 0.001f;
    if (_bAutoMove) _Place();
}

void MainMenuInOutSlot::ResetPosition() {
    _fCurrentValue = _fDelayTime = _fPlayTime = 0;
    _bAutoMove = false;
    _Place();
}

void MainMenuInOutSlot::_Place() {
    if (!_canvasGroup) _canvasGroup = get<CanvasGroup>() ? get<CanvasGroup>() : &object().add<CanvasGroup>();
    _canvasGroup->setAlpha((1 - std::abs(_fCurrentValue)) * (_eState == E_InOutState::Out ? 2.f : 1.f));
    float width = UIManager::Instance().CanvasSize().x;
    transform().setAnchoredPosition({width * _fCurrentValue, transform().anchoredPosition().y});
}
