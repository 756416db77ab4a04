/*
 * Formats remaining seconds through timeText and, where a key is given, puts the result into that
 * localized text. Fractions are cut off, not rounded, so 59.9 seconds count as 59.
 */
#include "game/data/rules/TimeTexts.h"

#include "game/framework/localization/Phrase.h"
#include "game/framework/localization/TimeUnits.h"

std::string DefsFunc::SetRemainOneTimeTxt(const std::string& textKey, double seconds) {
    return localText(textKey, timeText(int64_t(seconds), TimeStyle::OneUnit));
}
std::string DefsFunc::SetRemainTwoTimeTxt(double seconds) { return timeText(int64_t(seconds), TimeStyle::TwoUnits); }
// Builds on the overload without a key, so both show the same time.
std::string DefsFunc::SetRemainTwoTimeTxt(const std::string& textKey, double seconds) {
    return localText(textKey, SetRemainTwoTimeTxt(seconds));
}
std::string DefsFunc::SetRemainThreeTimeTxt(const std::string& textKey, double seconds) {
    return localText(textKey, timeText(int64_t(seconds), TimeStyle::ThreeUnits));
}
