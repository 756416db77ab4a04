#pragma once

#include "game/quests/QuestElement.h"

namespace CSVData {
struct QuestData;
}

/// A quest of the island. It tells the deco screens of its progress, not the lobby.
class DecoQuestElement : public QuestElement {
public:
    void Init(const CSVData::QuestData& row, int count, bool bNotInProgress, bool bRewardComplete);
    const CSVData::QuestData& QuestData() const { return *_questData; }
    bool IsProgress() const { return !_bNotInProgress; } ///< it is the current one, or done

private:
    void _NotiQuestClear(int preCount) override;
    void _NotiQuestComplete() override;

    bool _bNotInProgress = true;
    Found<const CSVData::QuestData> _questData;
};
