#pragma once

#include "engine/math/Vector.h"
#include "game/data/tables/EventGameBoardData.h"

#include <vector>

/// The way over a board while somebody draws it. Cells count from the lower left corner, row by row.
class BoardPath {
public:
    struct Space {
        int order = -1;                ///< along the path, from 1; -1 beside it
        int tileType = 0, objType = 0; ///< the pictures on it, 0 for none
        bool isOnPath() const { return order > 0; }
    };
    static constexpr int startType = 99, goalType = 100;

    explicit BoardPath(const CSVData::EventGameBoardData& board);
    Space& at(int cell) { return _spaces[size_t(cell)]; }
    int remaining() const; ///< spaces that it still lacks

    /// The start comes first and the goal last; others fill the first gap.
    void add(int cell);
    void remove(int cell) { at(cell) = {}; }
    /// Numbers the spaces as one walks them. Where the path touches itself, the numbers that they have decide. False,
    /// and nothing has changed, when no walk leads from the start over all of them to the goal.
    bool FindPath();
    /// Each order once, and each after the one before.
    bool isWhole() const;
    /// As the table has it; the pictures are left out unless asked for.
    std::string text(bool withPictures = false) const;

    /// One attempt at a way of straight runs that never touches itself. Empty when it went wrong.
    static std::string drawn(int sizeX, int sizeY, int length);

private:
    std::vector<int> _CellsInOrder() const;
    std::vector<int> _Neighbours(int cell) const; ///< on the path, from the left one clockwise

    int _sizeX, _sizeY, _maxSpace;
    std::vector<Space> _spaces;
};

/// The rows of a table of boards by their numbers; none when there is no such file. Broken ones are left out.
std::vector<CSVData::EventGameBoardData> readBoards(const std::string& file);
/// Numbers them anew and leaves out those without a path. False when the file can't be written.
bool writeBoards(const std::string& file, const std::vector<CSVData::EventGameBoardData>& boards);
