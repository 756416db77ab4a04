#pragma once

#include "game/quests/BaseQuestHandler.h"
#include "game/quests/QuestElement.h"

/// The main quests: one after another, in the order of their ids.
class QuestHandler : public BaseQuestHandler {
public:
    void Init() override;
    void UpdateQuest(E_QuestTermType eQuestType, int nCount, int nId) override;
    bool AwaitsPlayTime() const override { return _row && _currentQuestElement.AwaitsPlayTime(); }

    /// None before the save was read. The last one stays when it is done.
    Ref<QuestElement> GetQuest() { return _row ? &_currentQuestElement : nullptr; }
    Found<CSVData::QuestData> QuestData() const { return _row; }
    /// Whether nothing is left to do.
    bool IsAllDone() const { return !_row || _currentQuestElement.IsRewardComplete(); }

    int NeedDia() const; ///< to skip what is left of it
    bool IsAbleDiaClear() const { return NeedDia() > 0; }
    void ForceDiaClear();
    /// Gives the reward, and goes on to the next quest.
    void GetQuestReward(bool bForceClear);

private:
    void _Begin(CSVData::QuestData& row, int count, bool isRewarded);
    void _Save() const;

    QuestElement _currentQuestElement;
    Found<CSVData::QuestData> _row;
};
