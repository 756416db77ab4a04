/*
 * Keeps one look for each state and tints the graphic from one to the next, while its sprite
 * changes at once. The normal look is read from the graphic itself, so _Init runs before any look
 * is handed out, even if the button speaks before onCreate.
 */
#include "game/ui/widgets/buttons/ButtonState.h"

COMPONENT(ButtonState)

void ButtonState::_Init() {
    // A second run could take a pressed or faded look for the normal one.
    if (std::exchange(_isInitialized, true)) return;
    if (!_targetGraphic) _targetGraphic = get<Graphic>();
    normalState = ButtonStateInfo::Of(_targetGraphic);
}

ButtonStateInfo& ButtonState::_GetButtonState(ButtonStateType state) {
    _Init();
    switch (state) {
    case ButtonStateType::Pressed: return pressedState;
    case ButtonStateType::Disabled: return disabledState;
    default: return normalState;
    }
}

void ButtonState::DoStateTransition(ButtonStateType state, float colorDuration) {
    _currentStateType = state;
    const ButtonStateInfo& look = _GetButtonState(state);
    look.ShowSprite(_targetGraphic, normalState);
    _fading.kill();
    _fading = tint(_targetGraphic, look.color, colorDuration);
    if (colorDuration <= 0) _fading.finish();
}

void ButtonState::SetSpriteImage(const Asset<Sprite>& sprite) {
    for (auto state : {ButtonStateType::Normal, ButtonStateType::Pressed, ButtonStateType::Disabled})
        SetSpriteImage(state, sprite);
}

void ButtonState::SetSpriteImage(ButtonStateType state, const Asset<Sprite>& sprite) {
    _GetButtonState(state).sprite = sprite;
    // Shown again in any case, since a changed normal sprite also serves looks that have none.
    _GetButtonState(_currentStateType).ShowSprite(_targetGraphic, normalState);
}
