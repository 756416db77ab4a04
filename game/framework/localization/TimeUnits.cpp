#include "game/framework/localization/TimeUnits.h"

#include "engine/fields/Text.h"
#include "game/framework/localization/Localization.h"

std::string TimeUnit::text() const {
    return Localization::Instance().GetLocalTextFormat(textKey, {engine::toText(amount)});
}

std::array<TimeUnit, 4> timeUnits(int64_t seconds) {
    return {{{"local_time_day", seconds / 86400},
             {"local_time_hour", seconds / 3600 % 24},
             {"local_time_min", seconds / 60 % 60},
             {"local_time_sec", seconds % 60}}};
}
