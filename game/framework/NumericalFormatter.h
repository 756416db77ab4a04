#pragma once

#include "engine/math/BigInteger.h"
#include "game/Engine.h"

namespace Pebblestone {

/// Amounts in short: 999, 1.00A, 12.34B … Letters name the powers of a thousand as a spreadsheet names its
/// columns; digits are cut, never rounded up. Logs have them so in every language; Phrase::amount is for players.
class NumericalFormatter {
public:
    static std::string Format(const BigInteger& amount);
    /// Below 1000 cut to a whole number, from there on rounded to one. Takes an int too.
    static std::string Format(double amount);
    /// Formats an amount that is kept as its digits.
    static std::string FormatNumberString(const std::string& digits);

    /// 1234567.8 as readers of the player's language expect it: 1,234,567.8 or 1.234.567,8
    static std::string Grouped(std::string digits);

    /// 1 is A, 26 Z, 27 AA …
    static std::string GetProceduralSuffix(size_t numberOfThousands);
};

} // namespace Pebblestone
