/*
 * Ties the price display, the callbacks and the optional press helpers of an upgrade button
 * together. Init makes it interactive and adds a callback, which stays until Release.
 */
#include "game/rewards/screens/BaseUpgradeButton.h"

#include "game/ui/widgets/buttons/CustomButtonColor.h"
#include "game/ui/widgets/buttons/CustomButtonScale.h"
#include "game/ui/widgets/buttons/CustomButtonSound.h"

using DefsValue::E_MoneyType;

void BaseUpgradeButton::onFieldsSet() {
    // Runs once the fields are set, so a state that was assigned there wins over the one on the
    // same object.
    if (!_buttonState) _buttonState = get<BaseUpgradeButtonState>();
}

void BaseUpgradeButton::Init(E_MoneyType moneyType, Callback<void()> onUpgrade) {
    Init(moneyType, 0, 0, std::move(onUpgrade));
}

void BaseUpgradeButton::Init(E_MoneyType moneyType, int materialId, int needCount, Callback<void()> onUpgrade) {
    SetInteractive(true);
    if (_buttonState) _buttonState->Init(moneyType, materialId, needCount);
    // This adds and doesn't replace: after two calls of Init without Release between them, one
    // upgrade calls both callbacks.
    _onUpdate.add(std::move(onUpgrade));
}

void BaseUpgradeButton::Release() { _onUpdate.removeAll(); }

void BaseUpgradeButton::_Squeeze() {
    if (auto scale = get<CustomButtonScale>()) scale->PlayEndTween();
}

void BaseUpgradeButton::_ShowPressed(bool pressed) {
    if (auto scale = get<CustomButtonScale>()) pressed ? scale->PlayEndTween() : scale->PlayStartTween();
    if (auto color = get<CustomButtonColor>())
        color->DoStateTransition(pressed ? ControlState::Pressed : ControlState::Normal, true);
}

void BaseUpgradeButton::_PlaySound() {
    if (auto sound = get<CustomButtonSound>()) sound->PlaySound();
}
