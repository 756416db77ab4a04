#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace engine {

struct CsvRow {
    int line; ///< in the file, the first is 1
    std::vector<std::string> cells;
};

/// Comma-separated cells; one in double quotes may hold commas, line breaks and doubled quotes. Empty lines are left
/// out. Throws an Error for a quote that is never closed.
std::vector<CsvRow> parseCsv(std::string_view text);

} // namespace engine
