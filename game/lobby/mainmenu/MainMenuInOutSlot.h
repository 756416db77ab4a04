#pragma once

#include "game/Engine.h"
#include "game/lobby/mainmenu/E_InOutState.h"

namespace engine {
class CanvasGroup;
}

/// A part of a page that slides sideways and fades, a little later than the page. It rests at x = 0, so in a layout it
/// stands inside a wrapper.
class MainMenuInOutSlot : public Component {
public:
    FIELDS(MainMenuInOutSlot, _offset)

    void SetOffset(float offset) { _offset = offset; }

    /// The finger has moved by that share of the screen's width.
    void In(float fValue) { _Drag(fValue, E_InOutState::In); }
    void Out(float fValue) { _Drag(fValue, E_InOutState::Out); }
    void UpdateSlot(float fValue, E_InOutState eState);

    /// Goes on by itself. After a tap on a tab it first waits for its offset, as seconds.
    void SetAutoMove(float fEndValue, bool bMenuTab);
    void Execute(float dt);
    bool IsMoving() const { return _bAutoMove; }
    void ResetPosition();

private:
    void _Drag(float fValue, E_InOutState eState);
    void _Place();

    float _offset = 0; ///< how far it lags behind
    Ref<CanvasGroup> _canvasGroup;
    float _fCurrentValue = 0; ///< from -1, out on the left, to 1
    float _fDelayTime = 0;    ///< all that was dragged, or waited
    float _fPlayEndValue = 0, _fPlayTime = 0;
    E_InOutState _eState = E_InOutState::None;
    bool _bAutoMove = false;
};
