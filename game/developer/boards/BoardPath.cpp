/*
 * Holds the path over a board as an order number per cell, and converts it from and to the text
 * that the table stores. While somebody draws, add() and remove() change single cells and
 * FindPath() renumbers them into a walk; isWhole() then tells whether the numbers already form
 * one. drawn() makes a random path on a board of its own and returns only its text. readBoards()
 * and writeBoards() carry whole tables of such texts between file and memory.
 */
#include "game/developer/boards/BoardPath.h"

#include "engine/fields/Text.h"
#include "engine/math/Random.h"
#include "game/events/EventWords.h"

#include <array>
#include <fstream>

struct Step {
    int x, y;
    Step operator*(int times) const { return {x * times, y * times}; }
    Step operator+(Step other) const { return {x + other.x, y + other.y}; }
};
static constexpr std::array<Step, 4> directions = {{{-1, 0}, {0, 1}, {1, 0}, {0, -1}}};

BoardPath::BoardPath(const CSVData::EventGameBoardData& board)
    : _sizeX(board.size_x)
    , _sizeY(board.size_y)
    , _maxSpace(board.max_length)
    , _spaces(size_t(std::max(board.size_x * board.size_y, 0))) {
    for (const std::string& entry : Events::entriesOf(board.path)) {
        // 7_3_1_0 puts order 3, tile 1 and object 0 on cell 7. The short form 7_3 leaves the tile
        // to be derived from the order.
        auto parts = Events::numbersOf(entry, 4);
        if (parts.empty()) parts = Events::numbersOf(entry, 2);
        // at() checks no range, so a cell outside the board has to be dropped here.
        if (parts.empty() || parts[0] < 0 || size_t(parts[0]) >= _spaces.size()) continue;
        Space& space = at(parts[0]);
        space.order = parts[1];
        if (parts.size() == 4)
            space.tileType = parts[2], space.objType = parts[3];
        else
            space.tileType = parts[1] == 1 ? startType : parts[1] == _maxSpace ? goalType : 1;
    }
}

int BoardPath::remaining() const { return _maxSpace - int(std::ranges::count_if(_spaces, &Space::isOnPath)); }

void BoardPath::add(int cell) {
    if (at(cell).isOnPath() || remaining() < 1) return;
    // Takes the lowest number that is free: with 1, 2 and 4 on the board the new space becomes 3.
    int order = 1;
    while (std::ranges::count(_spaces, order, &Space::order) > 0) order++;
    at(cell) = {.order = order, .tileType = order == 1 ? startType : order == _maxSpace ? goalType : 1};
}

std::vector<int> BoardPath::_Neighbours(int cell) const {
    std::vector<int> found;
    for (Step way : directions) {
        Step next = Step{cell % _sizeX, cell / _sizeX} + way;
        // Columns are checked before the index is built. On a board 5 wide, the step right from
        // cell 4 would otherwise land on cell 5, at the other end of the next row.
        if (next.x < 0 || next.y < 0 || next.x >= _sizeX || next.y >= _sizeY) continue;
        if (int there = next.x + _sizeX * next.y; _spaces[size_t(there)].isOnPath()) found.push_back(there);
    }
    return found;
}

std::vector<int> BoardPath::_CellsInOrder() const {
    std::vector<int> cells;
    for (int cell = 0; cell < int(_spaces.size()); cell++)
        if (_spaces[size_t(cell)].isOnPath()) cells.push_back(cell);
    std::ranges::stable_sort(cells, {}, [this](int cell) { return _spaces[size_t(cell)].order; });
    return cells;
}

bool BoardPath::FindPath() {
    auto cells = _CellsInOrder();
    // Sorted by order, the first cell is the start and the last one the goal, whatever gaps lie
    // between their numbers.
    if (cells.empty() || int(cells.size()) != _maxSpace || at(cells.front()).order != 1) return false;
    int goal = cells.back();
    std::vector<int> walk{cells.front()};
    while (walk.back() != goal) {
        auto next = _Neighbours(walk.back());
        std::erase_if(next, [&](int cell) { return std::ranges::count(walk, cell) > 0; });
        // The old numbers count only at a fork: after three walked cells, the next must have order
        // 4. A single way on is taken whatever its number, which is how wrong numbers in between
        // get mended.
        if (next.size() > 1) std::erase_if(next, [&](int cell) { return at(cell).order != int(walk.size()) + 1; });
        if (next.empty()) return false;
        walk.push_back(next.front());
    }
    // Reaching the goal early leaves cells out. Numbers are written only after this check, so a
    // failed walk changes none.
    if (int(walk.size()) != _maxSpace) return false;
    for (int order = 1; int cell : walk) at(cell).order = order++;
    return true;
}

bool BoardPath::isWhole() const {
    auto cells = _CellsInOrder();
    for (size_t i = 0; i < cells.size(); i++) {
        // The place in sorted order must match the number, so 1, 2, 2 fails at the third cell, as
        // a gap would.
        if (_spaces[size_t(cells[i])].order != int(i) + 1) return false;
        if (i > 0 && std::ranges::count(_Neighbours(cells[i]), cells[i - 1]) == 0) return false;
    }
    return int(cells.size()) == _maxSpace && _maxSpace > 1;
}

std::string BoardPath::text(bool withPictures) const {
    std::string path;
    for (int cell : _CellsInOrder()) {
        const Space& space = _spaces[size_t(cell)];
        path += fmt::format("{}{}_{}", path.empty() ? "" : ";", cell, space.order);
        if (withPictures) path += fmt::format("_{}_{}", space.tileType, space.objType);
    }
    return path;
}

std::string BoardPath::drawn(int sizeX, int sizeY, int length) {
    constexpr int tries = 1000, shortest = 2;
    const int longest = std::max(sizeX, sizeY) - 1; // never drawn
    BoardPath board({.max_length = length, .size_x = sizeX, .size_y = sizeY});
    Step here{dice().below(sizeX), dice().below(sizeY)};
    auto isInside = [&](Step cell) { return cell.x >= 0 && cell.y >= 0 && cell.x < sizeX && cell.y < sizeY; };
    // Cells outside count as free, so a path may run along the edge.
    auto isFree = [&](Step cell) { return !isInside(cell) || !board.at(cell.x + sizeX * cell.y).isOnPath(); };
    int placed = 0;
    auto place = [&](Step cell) { board.at(cell.x + sizeX * cell.y).order = ++placed; };

    place(here);
    for (int tried = 0; tried <= tries && placed < length; tried++) {
        // Swapping x and y gives a direction across the run; with its opposite it covers both
        // sides.
        Step way = directions[size_t(dice().below(4))], aside{way.y, way.x};
        // The run is cut until its end lies inside: from column 3 of 8, a run of 6 to the right
        // becomes 4.
        int run = dice().range(shortest, longest);
        while (run > 0 && !isInside(here + way * run)) run--;
        // The cell beyond the end must be free too, or the run would stop right against an older
        // part of the path.
        bool isClear = run >= shortest && isFree(here + way * (run + 1));
        for (int k = 1; k <= run && isClear; k++) {
            Step cell = here + way * k;
            isClear = isFree(cell) && isFree(cell + aside) && isFree(cell + aside * -1);
        }
        // Places cells only once the whole run has proved clear, so a refused run leaves nothing
        // behind.
        for (int k = 1; k <= run && isClear; k++) place(here + way * k);
        if (isClear) here = here + way * run;
    }
    // The last run may overshoot: 9 placed cells and a run of 2 make 11 where 10 were wanted, and
    // the attempt is given up.
    return placed == length ? board.text() : "";
}

std::vector<CSVData::EventGameBoardData> readBoards(const std::string& file) {
    std::vector<CSVData::EventGameBoardData> boards;
    std::ifstream table(file);
    std::string line;
    // Skips the header, which writeBoards() puts there.
    std::getline(table, line);
    while (std::getline(table, line)) {
        auto parts = engine::split(engine::trimmed(line), ',');
        if (parts.size() != 5) continue;
        auto number = [&](size_t part) { return Events::numberOf(engine::trimmed(parts[part])); };
        boards.push_back({number(0), number(1), number(2), number(3), std::string(parts[4])});
    }
    std::ranges::stable_sort(boards, {}, &CSVData::EventGameBoardData::id);
    return boards;
}

bool writeBoards(const std::string& file, const std::vector<CSVData::EventGameBoardData>& boards) {
    std::ofstream table(file);
    table << "id,max_length,size_x,size_y,path\n";
    int id = 0;
    for (auto& board : boards)
        if (!board.path.empty())
            table << fmt::format("{},{},{},{},{}\n", ++id, board.max_length, board.size_x, board.size_y, board.path);
    // Flushing before the answer brings out errors that the buffer would still hide.
    return bool(table.flush());
}
