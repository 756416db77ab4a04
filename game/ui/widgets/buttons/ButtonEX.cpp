/*
 * Finds the state parts once, when the button is created, and passes each change of the control's
 * state on to them. Tab parts go first, and if there are any, the ButtonState parts are not told
 * at all.
 */
#include "game/ui/widgets/buttons/ButtonEX.h"

#include "engine/ui/Panel.h"
#include "game/ui/widgets/buttons/ButtonState.h"
#include "game/ui/widgets/buttons/TabButtonState.h"

COMPONENT(ButtonEX)

void ButtonEX::onCreate() {
    _buttonStates = object().findAll<ButtonState>();
    _tabButtonStates = object().findAll<TabButtonState>();
}

/// Prices in rubies, and what takes something away, are told by their colour.
bool ButtonEX::isCostly() const {
    const Ref<Panel> panel = get<Panel>();
    return beginsAd || (panel && (panel->style() == "button-ruby" || panel->style() == "button-loss"));
}

static ButtonState::ButtonStateType ofButton(ControlState state) {
    using enum ButtonState::ButtonStateType;
    return state == ControlState::Pressed ? Pressed : state == ControlState::Disabled ? Disabled : Normal;
}

// For a tab the meaning is turned round: a disabled control is the current page and becomes
// Normal, the selected look, while a usable one becomes Disabled, the plain look.
static TabButtonState::TabButtonStateType ofTab(ControlState state) {
    using enum TabButtonState::TabButtonStateType;
    return state == ControlState::Pressed ? Pressed : state == ControlState::Disabled ? Normal : Disabled;
}

void ButtonEX::onState(ControlState state, bool atOnce) {
    Button::onState(state, atOnce);
    for (const Ref<TabButtonState>& part : _tabButtonStates)
        if (part) part->DoStateTransition(ofTab(state));
    if (!_tabButtonStates.empty()) return;
    // A fade of 0 seconds makes the part change at once.
    for (const Ref<ButtonState>& part : _buttonStates)
        if (part) part->DoStateTransition(ofButton(state), atOnce ? 0 : fadeDuration);
}
