/*
 * Keeps the price and whether the maximum is reached, and shows one or the other whenever either
 * changes.
 */
#include "game/rewards/screens/BaseUpgradeButtonState.h"

COMPONENT(BaseUpgradeButtonState)

void BaseUpgradeButtonState::Init(DefsValue::E_MoneyType moneyType, int materialId, int needCount) {
    _fee = {.moneyType = moneyType, .itemId = materialId, .itemCount = needCount};
    SetMaxLevel(false);
}

void BaseUpgradeButtonState::SetValue(const BigInteger& value) {
    // The amount is kept at the maximum too, so SetMaxLevel(false) can show the latest price
    // again.
    _fee.amount = value;
    _bMaxLevel ? showClosed(Phrase::count(value)) : show(_fee);
}

void BaseUpgradeButtonState::SetMaxLevel(bool bMaxLevel) {
    _bMaxLevel = bMaxLevel;
    bMaxLevel ? showClosed(Phrase::plain("MAX")) : show(_fee);
}
