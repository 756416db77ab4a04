#pragma once

#include "game/events/boards/DiceBoard.h"

/// The next board begins at once, with what was left of the roll. Each space adds to a box that fills again and again.
class MonopolyBoard final : public DiceBoard {
public:
    using DiceBoard::DiceBoard;
    static constexpr int looks = 4;

    const CSVData::EventMonopolyStageData& Stage() const;
    const std::string& Background() const override;

    // The box is there once the player has the decoration, which the same material pays.
    bool HasDecoration() const;
    int BoxMaterial() const; ///< its id
    int BoxPoints() const;
    int BoxNeeds() const; ///< for the decoration, or to be opened
    bool IsBoxFull() const { return BoxPoints() >= BoxNeeds(); }
    /// None while it isn't full.
    std::optional<EventRewardInfo> OpenBox();

private:
    const CSVData::EventMonopolyData& _Rules() const;
    void _BeginStage() const override;
    Event_Grade_Type _PoolGrade() const override;
    void _Draw(std::vector<int>& free, Entries& rewards, Entries& cards) const override;
    Event_Grade_Type _GetBoxType() const;
    int _DrawLook(int order) const override { return order % looks; }
    std::vector<EventRewardInfo> _ExtraRewards(const Space& space) const override;
    void _Carry(int steps) override { _remainMoveCnt = steps; }
    int _TakeCarried() override { return std::exchange(_remainMoveCnt, 0); }

    int _remainMoveCnt = 0;
};
