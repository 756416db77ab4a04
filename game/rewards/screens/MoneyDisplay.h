#pragma once

#include "engine/math/BigInteger.h"
#include "engine/ui/Text.h"
#include "game/data/Enumerations.h"
#include "game/framework/MessageListeners.h"

/// Shows how much the player has of one kind of money, and counts to the new amount when some has arrived. `money-pill`
/// of the kit has it.
class MoneyDisplay : public Component {
public:
    FIELDS(MoneyDisplay, _moneyType, _moneyValue)

protected:
    void onCreate() override;
    void onDisable() override;

private:
    void _Arrived(const IMessage& message);
    BigInteger _GoalAfter(const IMessage& message) const;
    Routine _CoUpdate();
    void _Show(const BigInteger& amount);

    DefsValue::E_MoneyType _moneyType{};
    Ref<Text> _moneyValue;
    BigInteger _current, _goal; ///< what it shows, and what it counts to
    Routine _counting;
    MessageListeners _messages;
};
