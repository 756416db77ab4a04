/*
 * Turns a number of seconds into text, either as localized day, hour, minute and second words or
 * as zero-padded digits.
 */
#include "game/shell/TimeManager.h"

#include "game/framework/localization/Localization.h"

#include <fmt/format.h>

TimeManager& TimeManager::Instance() {
    static TimeManager manager;
    return manager;
}

std::string TimeManager::GetTimeStringCombine(int sec, int combine_count) const {
    struct Unit {
        const char* key;
        int count;
    };
    const Unit units[] = {{"local_time_day", sec / 86400},
                          {"local_time_hour", sec % 86400 / 3600},
                          {"local_time_min", sec % 3600 / 60},
                          {"local_time_sec", sec % 60}};
    std::string text;
    for (const Unit& unit : units) {
        // Units of zero use up nothing of combine_count, so 86405 with a count of 2 gives the day
        // and the 5 seconds. A length of 0 gives an empty text, and a negative count sets no
        // limit.
        if (unit.count == 0 || combine_count == 0) continue;
        if (!text.empty()) text += ' ';
        text += Localization::Instance().GetLocalTextFormat(unit.key, {std::to_string(unit.count)});
        combine_count--;
    }
    return text;
}

std::string TimeManager::GetTimeStringCombineOnlyNumber(int sec) const {
    // Hours are not carried into days: 90000 gives 25:00:00.
    return fmt::format("{:02}:{:02}:{:02}", sec / 3600, sec % 3600 / 60, sec % 60);
}

std::string TimeManager::GetTimeStringCombineOnlyNumberByMinuteSecond(int sec) const {
    // Minutes run on past 59: 3725 gives 62:05.
    return fmt::format("{:02}:{:02}", sec / 60, sec % 60);
}
