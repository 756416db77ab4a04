#pragma once

#include "game/ui/widgets/buttons/ButtonStateInfo.h"

using TabButtonStateInfo = ButtonStateInfo;

/// Gives a graphic in a ButtonEX the colour and picture of a tab that is chosen, pressed or neither.
class TabButtonState : public Component {
public:
    FIELDS(TabButtonState, selectedState, pressedState, normalState, _targetGraphic)

    /// What the tab's page is: Normal has the selected look, Disabled the normal one.
    enum class TabButtonStateType { Normal, Pressed, Disabled };

    void DoStateTransition(TabButtonStateType state);

protected:
    void onCreate() override;

private:
    Ref<Graphic> Target() const { return _targetGraphic ? Ref<Graphic>(_targetGraphic) : get<Graphic>(); }
    const TabButtonStateInfo& _GetButtonState(TabButtonStateType state) const;

    TabButtonStateInfo selectedState, pressedState, normalState;
    OptionalRef<Graphic> _targetGraphic; ///< else that of its own object
    TabButtonStateType _state = TabButtonStateType::Disabled;
};
