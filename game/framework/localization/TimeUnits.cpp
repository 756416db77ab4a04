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

std::string timeText(int64_t seconds, TimeStyle style) {
    seconds = std::max(seconds, int64_t(0));
    switch (style) {
    case TimeStyle::Clock: return TimeManager::Instance().GetTimeStringCombineOnlyNumber(int(seconds));
    case TimeStyle::Minutes: return TimeManager::Instance().GetTimeStringCombineOnlyNumberByMinuteSecond(int(seconds));
    default: break;
    }
    std::string units = TimeManager::Instance().GetTimeStringCombine(int(seconds), int(style) + 1);
    return units.empty() ? timeUnits(0).back().text() : std::string(engine::trimmed(units));
}
