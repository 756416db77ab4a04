#pragma once

#include "engine/math/BigInteger.h"
#include "game/data/Enumerations.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/localization/LocalFont.h"

/// Shows how much the player has of one kind of money, and counts to the new amount when some has arrived. `money-pill`
/// of the kit has it. Its tweens "Arrived" play when the amount grows.
class MoneyDisplay : public Component {
public:
    FIELDS(MoneyDisplay, _moneyType, _moneyValue)

    DefsValue::E_MoneyType moneyType() const { return _moneyType; }

protected:
    void onCreate() override;
    void onDisable() override;

private:
    void _Arrived();
    void UpdateImmediateMoney() { _Show(_Goal()); }
    BigInteger _Goal() const;
    int _StepsFor(const BigInteger& change) const;
    Routine _CoUpdate();
    void _Show(const BigInteger& amount);

    DefsValue::E_MoneyType _moneyType{};
    Ref<LocalFont> _moneyValue;
    BigInteger _current; ///< what it shows
    Routine _counting;
    MessageListeners _messages;
};
