#pragma once

#include <string>
#include <string_view>
#include <vector>

/// Splits a file of texts into rows of cells. In quotes a cell may hold line breaks, separators, doubled quotes, and \"
/// and \n for those who write it by hand. Empty lines give no row.
std::vector<std::vector<std::string>> splitTextTable(std::string_view file);
