#include "game/framework/localization/TimeUnits.h"

#include "engine/fields/Text.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/time/TimeManager.h"

std::string TimeUnit::text() const {
    return Localization::Instance().GetLocalTextFormat(textKey, {engine::toText(amount)});
}

std::array<TimeUnit, 4> timeUnits(int64_t seconds) {
    return {{{"local_time_day", seconds / 86400},
             {"local_time_hour", seconds / 3600 % 24},
             {"local_time_min", seconds / 60 % 60},
             {"local_time_sec", seconds % 60}}};
}

/// The largest unit that is not 0 and those after it, `count` in all.
static std::string largestUnits(size_t count, int64_t seconds) {
    const auto units = timeUnits(seconds);
    size_t first = 0;
    while (first < units.size() - 1 && units[first].amount == 0) first++;
    std::string result;
    for (size_t i = first; i < std::min(first + count, units.size()); i++)
        result += (i == first ? "" : " ") + units[i].text();
    return result;
}

std::string timeText(int64_t seconds, TimeStyle style) {
    seconds = std::max(seconds, int64_t(0));
    switch (style) {
    case TimeStyle::Clock: return TimeManager::Instance().GetTimeStringCombineOnlyNumber(int(seconds));
    case TimeStyle::Minutes: return TimeManager::Instance().GetTimeStringCombineOnlyNumberByMinuteSecond(int(seconds));
    default: return largestUnits(size_t(style) + 1, seconds);
    }
}
