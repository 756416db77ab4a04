#pragma once

#include "game/rewards/screens/PayButton.h"

/// The price on an upgrade button, which is told the kind of money once and the amount at each level.
class BaseUpgradeButtonState : public PayButton {
public:
    FIELDS(BaseUpgradeButtonState)

    /// What is paid with. With a `materialId` the button takes so much of that, too.
    void Init(DefsValue::E_MoneyType moneyType, int materialId = 0, int needCount = 0);
    void SetValue(const BigInteger& value);
    /// Whether nothing is left to buy.
    void SetMaxLevel(bool bMaxLevel);
    bool IsUpgradeAble() const { return isLit(); }

private:
    Price _fee;
    bool _bMaxLevel = false;
};
