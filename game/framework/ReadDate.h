#pragma once

#include <optional>
#include <string>

/// When the clock of this device shows "month/day/year", or "month/day/year hour:minute", in seconds since 1970. None
/// when the text is no date.
std::optional<double> readDate(const std::string& text);
