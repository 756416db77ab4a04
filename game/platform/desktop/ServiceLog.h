#pragma once

#include <string>

/// A line for developers about what a phone would have sent or shown. Only a Dev build writes it, to services.log
/// beside the saved game.
void writeServiceLog(const std::string& line);
