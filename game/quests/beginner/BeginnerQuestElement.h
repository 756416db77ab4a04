#pragma once

#include "game/data/RewardInfo.h"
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

    DefsValue::RewardInfo Reward() const {
        return {.RewardType = _tableData.reward_type,
                .RewardCount = _tableData.reward_count,
                .RewardId = _tableData.reward_id};
    }
    bool CanGetReward() const { return isOn && IsRewardWaiting(); }

private:
    const CSVData::BeginnerQuestData& _tableData;
};
