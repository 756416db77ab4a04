#pragma once

#include "engine/motion/Motion.h"
#include "game/ui/widgets/buttons/ButtonStateInfo.h"

/// Gives a graphic in a ButtonEX another colour or picture while that is pressed or disabled; its normal look is the
/// one that it has at first. Panels and texts that change their whole style have a StateStyle.
///     <image sprite="lobby/key"><ButtonState><disabledState color="#ffffff80"
///     sprite="lobby/lock"/></ButtonState></image>
class ButtonState : public Component {
public:
    FIELDS(ButtonState, pressedState, disabledState, _targetGraphic)

    enum class ButtonStateType { Normal, Pressed, Disabled };

    void DoStateTransition(ButtonStateType state, float colorDuration);
    void SetSpriteImage(const Asset<Sprite>& sprite); ///< of all three looks
    void SetSpriteImage(ButtonStateType state, const Asset<Sprite>& sprite);

protected:
    void onCreate() override { _Init(); }
    void onEnable() override { DoStateTransition(_currentStateType, 0); }

private:
    void _Init();
    ButtonStateInfo& _GetButtonState(ButtonStateType state);

    ButtonStateInfo normalState, pressedState, disabledState;
    OptionalRef<Graphic> _targetGraphic; ///< else that of its own object
    ButtonStateType _currentStateType = ButtonStateType::Normal;
    bool _isInitialized = false;
    Motion _fading;
};
