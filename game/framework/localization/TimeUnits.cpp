/*
 * Writes a number of seconds either as a clock with fixed digits or in words, where each unit is a
 * localized text of its own.
 */
#include "game/framework/localization/TimeUnits.h"

#include "game/framework/localization/Phrase.h"

#include <fmt/format.h>

static std::string inUnits(int64_t seconds, int most, bool tellsZeros) {
    std::string text;
    // For 259500 s, 3 days and 5 minutes, two units with zeros give "3d 0h", and a length gives
    // "3d 5m". `most` goes down only for units that are told.
    for (auto [key, amount] : {std::pair{"local_time_day", seconds / 86400},
                               {"local_time_hour", seconds / 3600 % 24},
                               {"local_time_min", seconds / 60 % 60},
                               {"local_time_sec", seconds % 60}})
        if ((amount != 0 || (tellsZeros && !text.empty())) && most-- > 0)
            text += (text.empty() ? "" : " ") + localText(key, amount);
    return text.empty() ? localText("local_time_sec", 0) : text;
}

std::string timeText(int64_t seconds, TimeStyle style) {
    seconds = std::max(seconds, int64_t(0));
    switch (style) {
    case TimeStyle::Clock: return fmt::format("{:02}:{:02}:{:02}", seconds / 3600, seconds / 60 % 60, seconds % 60);
    case TimeStyle::Minutes: return fmt::format("{:02}:{:02}", seconds / 60, seconds % 60);
    case TimeStyle::Length: return inUnits(seconds, 2, false);
    // Relies on the order in TimeStyle: OneUnit is 0 and so gives one unit.
    default: return inUnits(seconds, int(style) + 1, true);
    }
}
