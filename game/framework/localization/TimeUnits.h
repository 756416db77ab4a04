#pragma once

#include <array>
#include <cstdint>
#include <string>

/// Days, hours, minutes or seconds of a time.
struct TimeUnit {
    const char* textKey;
    int64_t amount;

    std::string text() const; ///< "3d", in the player's language
};

/// The largest unit first.
std::array<TimeUnit, 4> timeUnits(int64_t seconds);

/// "3d", "3d 5m", "3d 5m 9s", "72:05:09" or "4325:09": units that are 0 are left out.
enum class TimeStyle { OneUnit, TwoUnits, ThreeUnits, Clock, Minutes };
/// Less than nothing reads as nothing.
std::string timeText(int64_t seconds, TimeStyle style);
