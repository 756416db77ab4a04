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
