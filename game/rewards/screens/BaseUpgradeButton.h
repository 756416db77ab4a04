#pragma once

#include "engine/ui/Pointer.h"
#include "game/rewards/screens/BaseUpgradeButtonState.h"

/// Buys something again and again, such as the next level. It spends nothing itself:
///     levelUpBtn->Init(E_MoneyType::Gold, {this, &TravelUI::LevelUp});
///     levelUpBtn->GetButtonState()->SetValue(area.Price()); // whenever it has changed
///     levelUpBtn->Release();                                // before it is used for something else
class BaseUpgradeButton : public Component, public PressHandler {
public:
    FIELDS(BaseUpgradeButton, _buttonState)

    using ButtonUpdateEvent = Event<>;

    void Init(DefsValue::E_MoneyType moneyType, Callback<void()> onUpgrade);
    /// Takes so much of a material too.
    void Init(DefsValue::E_MoneyType moneyType, int materialId, int needCount, Callback<void()> onUpgrade);
    void Release();

    Ref<BaseUpgradeButtonState> GetButtonState() const { return _buttonState; }
    ButtonUpdateEvent& GetButtonEvent() { return _onUpdate; } ///< each upgrade
    bool IsUpgradeAble() const { return !_buttonState || _buttonState->IsUpgradeAble(); }

    bool Interactive() const { return _bInteractive; }
    virtual void SetInteractive(bool interactive) { _bInteractive = interactive; }

protected:
    void onFieldsSet() override;
    virtual void _OnUpgrade() { _onUpdate(); }

    // Each does what the button has the helpers for.
    void _Squeeze();
    void _ShowPressed(bool pressed);
    void _PlaySound();

private:
    OptionalRef<BaseUpgradeButtonState> _buttonState; ///< else that of its own object, if there is one
    ButtonUpdateEvent _onUpdate;
    bool _bInteractive = false;
};
