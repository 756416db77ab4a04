/*
 * Formats seconds as text for players, either in named units or as digits.
 */
#include "game/framework/time/TimeManager.h"

#include "game/framework/localization/TimeUnits.h"

#include <fmt/format.h>

TimeManager& TimeManager::Instance() {
    static TimeManager manager;
    return manager;
}

std::string TimeManager::GetTimeStringCombine(int sec, int combine_count) const {
    std::string text;
    for (const TimeUnit& unit : timeUnits(sec)) {
        // Units that are 0 don't use up the count: 1 day, 0 hours and 5 minutes with two units
        // gives days and minutes.
        if (unit.amount != 0 && combine_count > 0) text += unit.text() + (--combine_count > 0 ? " " : "");
    }
    return text;
}

std::string TimeManager::GetTimeStringCombineOnlyNumber(int sec) const {
    return fmt::format("{:02}:{:02}:{:02}", sec / 3600, sec % 3600 / 60, sec % 60);
}

std::string TimeManager::GetTimeStringCombineOnlyNumberByMinuteSecond(int sec) const {
    // Minutes aren't wrapped at 60: 7509 s gives 125 and 9.
    return fmt::format("{:02}:{:02}", sec / 60, sec % 60);
}
