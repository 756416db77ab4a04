#pragma once

#include "game/data/tables/Rows.h"
#include "game/quests/QuestElement.h"

/// The ladder of achievements of one term, and the rung on which the player stands.
class AchievementElement : public QuestElement {
public:
    /// The rows may come in any order.
    explicit AchievementElement(CSVData::Rows<CSVData::AchievementData> ladder);

    /// A step beyond the ladder counts as its last rung.
    void Init(int step, int count, bool bRewardComplete);
    int Step() const { return _step; } ///< from 0
    bool HasRungAfter(int step) const { return step + 1 < int(_ladder.size()); }
    const CSVData::AchievementData& AchievementData() const { return *_ladder[size_t(_step)]; }

private:
    void _CheckCount() override;
    void _NotiQuestClear(int) override {}

    CSVData::Rows<CSVData::AchievementData> _ladder;
    int _step = 0;
};
