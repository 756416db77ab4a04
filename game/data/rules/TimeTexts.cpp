#include "game/data/rules/TimeTexts.h"

#include "engine/fields/Text.h"
#include "game/framework/localization/Localization.h"

namespace {

/// The largest unit that is not 0 and those after it, `count` in all.
std::string largest(size_t count, double seconds) {
    struct Unit {
        const char* key;
        int64_t amount;
    };
    auto whole = std::max(int64_t(seconds), int64_t(0));
    const Unit units[] = {{"local_time_day", whole / 86400},
                          {"local_time_hour", whole / 3600 % 24},
                          {"local_time_min", whole / 60 % 60},
                          {"local_time_sec", whole % 60}};
    size_t first = 0;
    while (first < 3 && units[first].amount == 0) first++;
    std::string result;
    for (size_t i = first; i < std::min(first + count, std::size(units)); i++)
        result += (i == first ? "" : " ") +
                  Localization::Instance().GetLocalTextFormat(units[i].key, {engine::toText(units[i].amount)});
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
