#pragma once

#include "game/data/tables/BeginnerQuestData.h"
#include "game/quests/EventQuestElement.h"

/// A step of the beginner quests. All of them count from the start; the one that `isOn` may be claimed.
class BeginnerQuestElement : public EventQuestElement {
public:
    BeginnerQuestElement(const CSVData::BeginnerQuestData& row, int count, bool on, bool bRewardComplete)
        : _tableData(row) {
        isOn = on;
        Init(row.id, count, row.quest_clear_count, row.quest_type, row.condition_id, bRewardComplete);
    }

    const CSVData::BeginnerQuestData& TableData() const { return _tableData; }
    bool CanGetReward() const { return isOn && IsRewardWaiting(); }

private:
    const CSVData::BeginnerQuestData& _tableData;
};
