#pragma once

#include <cstdint>
#include <string>

/// "3d", "3d 5m", "3d 5m 9s", "72:05:09" or "4325:09": units that are 0 are left out.
enum class TimeStyle { OneUnit, TwoUnits, ThreeUnits, Clock, Minutes };
/// In the player's language. Less than nothing reads as nothing.
std::string timeText(int64_t seconds, TimeStyle style);
