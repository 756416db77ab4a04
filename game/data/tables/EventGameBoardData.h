#pragma once

#include "engine/fields/Fields.h"

namespace CSVData {

/// Board layouts shared by both dice-board games.
struct EventGameBoardData {
    int id = 0;
    int max_length = 0; ///< position of the goal along the path
    int size_x = 0;     ///< columns of the board grid
    int size_y = 0;     ///< rows of the board grid
    std::string path;   ///< the board's path: entries separated by ";"

    FIELDS(EventGameBoardData, id, max_length, size_x, size_y, path)
};

} // namespace CSVData
