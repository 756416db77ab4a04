#pragma once

#include "engine/motion/TweenGroup.h"
#include "game/Engine.h"
#include "game/lobby/E_MainMenuType.h"
#include "game/lobby/mainmenu/E_InOutState.h"

class MainMenuInOutSlot;

/// A page of the main menu. Its parts with a MainMenuInOutSlot slide out and in one after another; its tweens "Open"
/// and "Close" play with the menu. Whoever overrides a step calls that of the base, too.
class BaseMenu : public Component {
public:
    FIELDS(BaseMenu)
    using E_MainMenuType = ::E_MainMenuType;
    using E_InOutState = ::E_InOutState;
    enum class E_InOutPlayType { None, Forward, Reverse };

    virtual E_MainMenuType MenuType() const = 0;
    virtual void Open(bool bOpenAnim);
    virtual void Close();
    /// Once, with the lobby. A page builds its rows first.
    virtual void Init();
    virtual void Release();
    virtual void Execute(float dt);
    virtual void UpdateInOutMotion(float dt);

    /// A finger has dragged it away, or in, by that share of the screen's width; to the left is negative.
    virtual void In(float fValue) { _Drag(fValue, E_InOutState::In); }
    virtual void Out(float fValue) { _Drag(fValue, E_InOutState::Out); }
    /// The move is finished, or undone, without the finger.
    virtual void Forward(bool bMenuTab);
    virtual void Reverse();

    void SetCurrentValue(float fValue) { _fCurrentValue = fValue; }
    void ResetPosition();

protected:
    virtual void _UpdateInOutSlot(float fValue);
    /// A slide begins. The lower a part is seen, the later it follows.
    virtual void _SetOffsets();

    E_InOutState _eState = E_InOutState::None;
    std::vector<Ref<MainMenuInOutSlot>> _InOutSlot;

private:
    void _Drag(float fValue, E_InOutState eState);
    void _Play(E_InOutPlayType ePlayType, bool bMenuTab);

    E_InOutPlayType _ePlayType = E_InOutPlayType::None;
    float _fCurrentValue = 0, _fPlayEndValue = 0, _fPlayTime = 0;
    TweenGroup _openTween, _closeTween;
};
