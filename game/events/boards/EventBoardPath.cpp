/*
 * Reads the way over a board from its table entry into steps sorted by order.
 */
#include "game/events/boards/EventBoardPath.h"

#include "game/data/tables/EventGameBoardData.h"
#include "game/events/EventWords.h"

EventBoardPath::EventBoardPath(const CSVData::EventGameBoardData& board)
    : length(board.max_length)
    , columns(board.size_x)
    , rows(board.size_y) {
    for (const std::string& entry : Events::entriesOf(board.path)) {
        auto numbers = Events::numbersOf(entry, 2);
        if (numbers.empty()) continue;
        steps.push_back({numbers[0], numbers[1]});
        // With a length of 10, orders 2 to 9 are kept.
        if (numbers[1] > 1 && numbers[1] < length) between.push_back(numbers[1]);
    }
    std::ranges::sort(steps, {}, &Step::order);
}
