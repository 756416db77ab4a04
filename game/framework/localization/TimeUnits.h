#pragma once

#include <cstdint>
#include <string>

/// "3d", "3d 0h", "3d 0h 5m", "72:05:09" or "4325:09"; as a length "3d 5m", in two units at most that aren't 0.
enum class TimeStyle { OneUnit, TwoUnits, ThreeUnits, Clock, Minutes, Length };
/// In the player's language. Less than nothing reads as nothing.
std::string timeText(int64_t seconds, TimeStyle style);
