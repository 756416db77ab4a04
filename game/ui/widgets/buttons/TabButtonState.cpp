/*
 * Sets colour and sprite at once, without a fade, and remembers the state so that onCreate can
 * apply it again.
 */
#include "game/ui/widgets/buttons/TabButtonState.h"

COMPONENT(TabButtonState)

/// Its button may have spoken while it was still hidden.
void TabButtonState::onCreate() { DoStateTransition(_state); }

const TabButtonStateInfo& TabButtonState::_GetButtonState(TabButtonStateType state) const {
    switch (state) {
    // Normal stands for the chosen tab.
    case TabButtonStateType::Normal: return selectedState;
    case TabButtonStateType::Pressed: return pressedState;
    default: return normalState;
    }
}

void TabButtonState::DoStateTransition(TabButtonStateType state) {
    _state = state;
    const TabButtonStateInfo& look = _GetButtonState(state);
    Target()->setColor(look.color);
    // A look without a sprite borrows the selected one's, not that of normalState.
    look.ShowSprite(Target(), selectedState);
}
