/*
 * Shortens amounts by counting their digits, and groups long numbers for the player's language.
 * Both Format functions end in FormatNumberString, which takes its letters from
 * GetProceduralSuffix; only Grouped looks at the language.
 */
#include "game/framework/NumericalFormatter.h"

#include "game/framework/localization/Localization.h"

#include <cmath>

namespace Pebblestone {

struct Separators {
    const char *group, *decimal;
};

static Separators separators() {
    switch (Localization::Instance().currentLanguage) {
    case Language::German:
    case Language::Indonesian:
    case Language::Portuguese:
    case Language::Spanish:
    case Language::Vietnamese: return {".", ","};
    case Language::French:
    case Language::Russian: return {"\u00a0", ","};
    default: return {",", "."};
    }
}

// The sign comes off first because FormatNumberString counts characters: "-100" would become
// "-.10A".
std::string NumericalFormatter::Format(const BigInteger& amount) {
    if (amount < 0) return "-" + Format(-amount);
    return FormatNumberString(amount.toText());
}

// Without the first branch 999.6 would round to 1000 and show as 1.00A.
std::string NumericalFormatter::Format(double amount) {
    return amount < 1000 ? BigInteger(std::floor(amount)).toText() : Format(BigInteger(std::round(amount)));
}

std::string NumericalFormatter::FormatNumberString(const std::string& digits) {
    if (digits.size() < 4) return digits;
    // The 1 taken off keeps one to three digits in front: 123456 gives one thousand and 123.45A.
    size_t thousands = (digits.size() - 1) / 3, leading = digits.size() - 3 * thousands;
    return digits.substr(0, leading) + "." + digits.substr(leading, 2) + GetProceduralSuffix(thousands);
}

std::string NumericalFormatter::Grouped(std::string digits) {
    const size_t point = std::min(digits.find('.'), digits.size());
    if (point < digits.size()) digits.replace(point, 1, separators().decimal);
    // Goes from right to left, so insertions don't move the places still to come. The digit test
    // keeps -123 from becoming -,123.
    for (size_t end = point; end > 3; end -= 3)
        if (std::isdigit(digits[end - 4])) digits.insert(end - 3, separators().group);
    return digits;
}

std::string NumericalFormatter::GetProceduralSuffix(size_t numberOfThousands) {
    std::string letters;
    // There is no zero letter, hence the 1 taken off each time: 28 gives B, then 1 gives A, so AB.
    for (size_t rest = numberOfThousands; rest > 0; rest = (rest - 1) / 26)
        letters.insert(letters.begin(), char('A' + (rest - 1) % 26));
    return letters;
}

} // namespace Pebblestone
