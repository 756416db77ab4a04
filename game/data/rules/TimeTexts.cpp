#include "game/data/rules/TimeTexts.h"

#include "game/framework/localization/Localization.h"
#include "game/framework/localization/TimeUnits.h"

#include <algorithm>

namespace {

/// The largest unit that is not 0 and those after it, `count` in all.
std::string largest(size_t count, double seconds) {
    const auto units = timeUnits(std::max(int64_t(seconds), int64_t(0)));
    size_t first = 0;
    while (first < units.size() - 1 && units[first].amount == 0) first++;
    std::string result;
    for (size_t i = first; i < std::min(first + count, units.size()); i++)
        result += (i == first ? "" : " ") + units[i].text();
    return result;
}

std::string within(const std::string& textKey, const std::string& time) {
    return Localization::Instance().GetLocalTextFormat(textKey, {time});
}

} // namespace

std::string DefsFunc::SetRemainOneTimeTxt(const std::string& textKey, double seconds) {
    return within(textKey, largest(1, seconds));
}
std::string DefsFunc::SetRemainTwoTimeTxt(double seconds) { return largest(2, seconds); }
std::string DefsFunc::SetRemainTwoTimeTxt(const std::string& textKey, double seconds) {
    return within(textKey, largest(2, seconds));
}
std::string DefsFunc::SetRemainThreeTimeTxt(const std::string& textKey, double seconds) {
    return within(textKey, largest(3, seconds));
}
