#pragma once

#include "game/quests/AchievementElement.h"
#include "game/quests/BaseQuestHandler.h"

#include <deque>

/// Goals for the long run: a ladder for each term, with a reward on each rung.
class AchievementHandler : public BaseQuestHandler {
public:
    void Init() override;
    void UpdateQuest(E_QuestTermType eQuestType, int nCount, int nId) override;
    bool AwaitsPlayTime() const override { return std::ranges::any_of(_elements, &QuestElement::AwaitsPlayTime); }

    /// In the order of the table.
    std::deque<AchievementElement>& GetAchivementElementList() { return _elements; }
    /// The last of those whose reward waits.
    Ref<AchievementElement> GetCompleteAchievement() const { return _currentCompleteAchievementElement; }
    Ref<AchievementElement> GetCompleteAchievement(E_QuestTermType eQuestType);

    /// Gives the reward, if it waits, and climbs. Money takes off at `from`.
    bool GetRewardQuest(E_QuestTermType eQuestType, Ref<Object> from = nullptr);
    void CheckAlarm();

private:
    static void _Load(AchievementElement& element, E_QuestTermType term);
    static void _Save(const AchievementElement& element);

    std::deque<AchievementElement> _elements;
    Ref<AchievementElement> _currentCompleteAchievementElement;
};
