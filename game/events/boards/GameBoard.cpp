/*
 * Fills a board from the table row of its event and current step, which gives the background, the
 * pool grade, the number of rewards and cards and the range of looks. Rewards take spaces from the
 * front of the free list before cards do, so the two never share one.
 */
#include "game/events/boards/GameBoard.h"

#include "game/data/tables/EventGameBoardStageData.h"
#include "game/events/EventWords.h"

const CSVData::EventGameBoardStageData& GameBoard::Stage() const {
    return *Events::tables().GetEventBoardStageData(_eventId, Step());
}

const std::string& GameBoard::Background() const { return Stage().stage_bg_path; }

void GameBoard::_BeginStage() const { EventController::SetGameBoardDataInit(_eventId, true); }
Event_Grade_Type GameBoard::_PoolGrade() const { return Stage().stage_pool_grade; }

static int takeFirst(std::vector<int>& orders) {
    int first = orders.front();
    orders.erase(orders.begin());
    return first;
}

void GameBoard::_Draw(std::vector<int>& free, Entries& rewards, Entries& cards) const {
    const auto& stage = Stage();
    Event_Grade_Type grade = _Record()->currentGrade;
    // A list that already has entries is kept as it is.
    if (rewards.empty())
        for (int left = dice().range(stage.random_reward_slot_count_min, stage.random_reward_slot_count_max);
             left > 0 && !free.empty(); left--)
            rewards.emplace_back(takeFirst(free), EventController::SelectGameBoardSpaceRewardId(true, _eventId, grade));
    // A space leaves the free list only after _AddCard has accepted it; a refusal ends the loop.
    if (cards.empty())
        for (int left = dice().range(stage.random_event_slot_count_min, stage.random_event_slot_count_max);
             left > 0 && !free.empty() && _AddCard(cards, free.front()); left--)
            takeFirst(free);
}

int GameBoard::_DrawLook(int) const {
    // Stage 2 starts at look 4, and a stage_idx of 9 counts as 4 and starts at look 12.
    return (std::clamp(Stage().stage_idx, 1, stages) - 1) * looksPerStage + dice().below(looksPerStage);
}
