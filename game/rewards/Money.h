#pragma once

#include "engine/math/BigInteger.h"
#include "game/data/Enumerations.h"

/// The rules by which everything is paid.
namespace DefsFunc {

/// Whether the player has that much. What can't be counted, as ads, is never there.
bool IsMoneyValue(DefsValue::E_MoneyType moneyType, const engine::BigInteger& amount);
/// Spends it without asking whether it is there.
void UseMoneyValue(DefsValue::E_MoneyType moneyType, const engine::BigInteger& amount);

} // namespace DefsFunc
