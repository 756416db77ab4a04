/*
 * Reads a table by cutting one string_view shorter from the front: takeCell() eats a cell, and
 * parseCsv() the comma or line end behind it, until nothing is left.
 */
#include "engine/fields/Csv.h"

#include "engine/fields/Error.h"

#include <algorithm>

namespace engine {

/// Reads one cell and leaves `text` at the comma or line end behind it.
static std::string takeCell(std::string_view& text) {
    if (!text.starts_with('"')) {
        std::string cell(text.substr(0, text.find_first_of(",\r\n")));
        text.remove_prefix(cell.size());
        return cell;
    }
    std::string cell;
    text.remove_prefix(1);
    for (;;) {
        size_t quote = text.find('"');
        if (quote == std::string_view::npos) throw Error("a quote is never closed");
        cell += text.substr(0, quote);
        text.remove_prefix(quote + 1);
        // Two quotes in a row stand for one, so "a""b" gives a"b; a quote before anything else
        // closes the cell.
        if (!text.starts_with('"')) return cell;
        cell += '"';
        text.remove_prefix(1);
    }
}

std::vector<CsvRow> parseCsv(std::string_view text) {
    if (text.starts_with("\xef\xbb\xbf")) text.remove_prefix(3); // some editors begin a file with this mark
    std::vector<CsvRow> rows;
    for (int line = 1; !text.empty();) {
        std::string_view before = text;
        CsvRow row{line, {takeCell(text)}};
        while (text.starts_with(',')) {
            text.remove_prefix(1);
            row.cells.push_back(takeCell(text));
        }
        if (text.starts_with('\r')) text.remove_prefix(1);
        if (text.starts_with('\n'))
            text.remove_prefix(1);
        else if (!text.empty())
            throw Error("line " + std::to_string(line) + ": something follows a closing quote");
        // Counted over all that the row took, as quoted cells may hold line breaks: with one
        // inside, the next row is two lines on.
        line += int(std::count(before.begin(), before.begin() + long(before.size() - text.size()), '\n'));
        // A blank line is one empty cell; a line of commas has more and stays.
        if (row.cells.size() > 1 || !row.cells[0].empty()) rows.push_back(std::move(row));
    }
    return rows;
}

} // namespace engine
