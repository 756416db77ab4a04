#pragma once

#include <compare>
#include <optional>
#include <string_view>

namespace engine {

constexpr double secondsPerDay = 24 * 60 * 60;

/// A moment as calendars and clocks show it. Everywhere else moments are seconds since 1970.
struct Date {
    int year = 1970, month = 1, day = 1, hour = 0, minute = 0, second = 0;

    auto operator<=>(const Date&) const = default;
};

Date utcDate(double seconds);
Date localDate(double seconds); ///< where the device is

enum class Zone { Utc, Local };
/// Reads 2026-03-05T14:07:09+09:00 and 3/5/2026 2:07:09 PM, whatever language the device speaks; the time and the zone
/// may be left out. `zone` is for a text that names none. None when the text is no date.
std::optional<double> parseDate(std::string_view text, Zone zone = Zone::Utc);

} // namespace engine
