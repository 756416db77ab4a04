/*
 * Goes through the characters once, with a flag that tells whether it is inside quotes. Characters
 * gather in a cell, cells in a row.
 */
#include "game/framework/localization/TextTable.h"

#include <utility>

std::vector<std::vector<std::string>> splitTextTable(std::string_view file) {
    std::vector<std::vector<std::string>> rows;
    std::vector<std::string> cells;
    std::string cell;
    bool quoted = false;
    auto endCell = [&] { cells.push_back(std::exchange(cell, {})); };
    auto endRow = [&] {
        // A quoted cell has already ended at its closing quote, so only an open, unquoted one is
        // added. For "\r\n" the second call finds nothing and adds no row.
        if (!cell.empty()) endCell();
        if (!cells.empty()) rows.push_back(std::exchange(cells, {}));
    };
    for (size_t i = 0; i < file.size(); i++) {
        char c = file[i], next = i + 1 < file.size() ? file[i + 1] : '\0';
        if (!quoted) {
            if (c == '\r' || c == '\n')
                endRow();
            else if (c == ',')
                endCell();
            else if (c == '"')
                quoted = true;
            else
                cell += c;
        } else if ((c == '"' || c == '\\') && next == '"') {
            cell += '"', i++;
        } else if (c == '\\' && next == 'n') {
            cell += '\n', i++;
        } else if (c == '"') {
            endCell();
            quoted = false;
            // Takes the comma along, as it would otherwise end another, empty cell.
            if (next == ',') i++;
        } else {
            cell += c;
        }
    }
    endRow();
    return rows;
}
