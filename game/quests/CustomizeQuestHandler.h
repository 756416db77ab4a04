/*
 * Holds the deco quests by value in a map keyed by id, next to the quest that is current and the
 * rewards for finishing them all. IsAllClear reads no flag of its own: it compares the completed
 * count with the size of the map.
 */
#pragma once

#include "game/data/RewardInfo.h"
#include "game/quests/BaseQuestHandler.h"
#include "game/quests/DecoQuestElement.h"

#include <map>

/// The quests that lead through decorating, one after another, and the rewards for having done them all.
class CustomizeQuestHandler : public BaseQuestHandler {
public:
    void Init() override;
    void UpdateQuest(E_QuestTermType eQuestType, int nCount, int nId) override;
    // False while there is no current quest, since the reference is tested first.
    bool AwaitsPlayTime() const override { return _currentQuestElement && _currentQuestElement->AwaitsPlayTime(); }

    Ref<DecoQuestElement> CurrentQuestElement() const { return _currentQuestElement; } ///< the last one stays
    std::map<int, DecoQuestElement>& GetDicQuestElement() { return _dicQuestElement; }
    Ref<DecoQuestElement> GetQuestElement(int id);
    int AllQuestCount() const { return int(_dicQuestElement.size()); }
    int CompleteQuestCount() const;
    // An empty map gives 0 >= 0, so this is also true while no quests have been loaded.
    bool IsAllClear() const { return CompleteQuestCount() >= AllQuestCount(); }
    void GetQuestReward(bool bForceClear);

    const std::vector<DefsValue::RewardInfo>& GetRewardInfoList() const { return _listRewardInfo; }
    bool IsGetAllCompleteReward() const;
    void GetAllCompleteReward();

    void CheckAlarm() const;
    void CheckAllClear() const;

private:
    void _InitNewQuest(int id);
    void _Save() const;

    std::map<int, DecoQuestElement> _dicQuestElement;
    Ref<DecoQuestElement> _currentQuestElement;
    std::vector<DefsValue::RewardInfo> _listRewardInfo;
};
