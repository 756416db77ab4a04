#pragma once

#include <vector>

namespace CSVData {
struct EventGameBoardData;
}

/// The way over a board. Cells are counted from the lower left corner, row by row.
struct EventBoardPath {
    struct Step {
        int cell, order; ///< 1 is the start
    };

    /// What can't be read is left out.
    explicit EventBoardPath(const CSVData::EventGameBoardData& board);

    int length, columns, rows;
    std::vector<Step> steps;  ///< by their order
    std::vector<int> between; ///< the orders of those between start and goal, as the table lists them
};
