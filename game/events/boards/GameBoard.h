#pragma once

#include "game/events/boards/DiceBoard.h"

/// Boards of a stage lead to those of the next one.
class GameBoard final : public DiceBoard {
public:
    using DiceBoard::DiceBoard;
    static constexpr int stages = 4, looksPerStage = 4;

    const CSVData::EventGameBoardStageData& Stage() const;
    const std::string& Background() const override;

private:
    void _BeginStage() const override;
    Event_Grade_Type _PoolGrade() const override;
    void _Draw(std::vector<int>& free, Entries& rewards, Entries& cards) const override;
    int _DrawLook(int order) const override;
};
