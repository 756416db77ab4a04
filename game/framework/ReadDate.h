#pragma once

#include <optional>
#include <string>

// Dates that people write: "month/day/year", perhaps with "hour:minute". In seconds since 1970; none when the text is
// no date.

std::optional<double> readUtcDate(const std::string& text);
/// By the clock of this device.
std::optional<double> readLocalDate(const std::string& text);
