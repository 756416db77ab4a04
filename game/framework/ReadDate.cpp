#include "game/framework/ReadDate.h"

#include <ctime>

std::optional<double> readDate(const std::string& text) {
    std::tm date{.tm_isdst = -1};
    const char* rest = strptime(text.c_str(), "%m/%d/%Y", &date);
    if (rest && *rest) rest = strptime(rest, " %H:%M", &date);
    int day = date.tm_mday;
    time_t seconds = mktime(&date);
    if (!rest || *rest || date.tm_mday != day) return std::nullopt; // 2/30 became a day in March
    return double(seconds);
}
