#pragma once

#include <filesystem>
#include <string>

/// A line for developers about what a service was told, or has told. Only a Dev build writes it.
void writeServiceLog(const std::string& line);
/// It stands beside the saved game, and holds the last run.
std::filesystem::path serviceLogFile();
