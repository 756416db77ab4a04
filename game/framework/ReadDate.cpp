/*
 * Reads the date, then a time if text is left, and lets the given function turn the fields into
 * seconds.
 */
#include "game/framework/ReadDate.h"

#include <ctime>

static std::optional<double> readDate(const std::string& text, time_t (*toSeconds)(std::tm*)) {
    // With -1 mktime finds out itself whether daylight saving applies. Without a time it stays
    // 0:00.
    std::tm date{.tm_isdst = -1};
    const char* rest = strptime(text.c_str(), "%m/%d/%Y", &date);
    if (rest && *rest) rest = strptime(rest, " %H:%M", &date);
    if (!rest || *rest) return std::nullopt;
    int day = date.tm_mday;
    auto seconds = double(toSeconds(&date));
    if (date.tm_mday != day) return std::nullopt; // 2/30 has become a day in March
    return seconds;
}

std::optional<double> readUtcDate(const std::string& text) { return readDate(text, timegm); }
std::optional<double> readLocalDate(const std::string& text) { return readDate(text, mktime); }
