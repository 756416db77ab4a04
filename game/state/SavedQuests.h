#pragma once

#include "game/Engine.h"
#include "game/state/records/QuestRecords.h"

/// How far the player has come in the main quests, and the achievements.
class SavedQuests {
public:
    static constexpr const char* QUEST = "Quest";
    static constexpr const char* ACHIEVEMENT = "Achievement";

    DataObject::LocalQuestData Quest; ///< the one that is played; all with lower ids are cleared
    DataObject::LocalAchievementDataList Achievement;

    void SaveQuestData();
    void SaveQuestData(int nId, int nCount, bool isRewardComplete);
    bool IsClearedQuest(int checkQuestId) const { return checkQuestId < Quest.questId; }
    bool IsCurrentQuest(int checkQuestId) const { return checkQuestId == Quest.questId; }

    void SaveAchievementData();
    DataObject::LocalAchievementData& SaveAchievementData(int nCount, DefsQuest::E_QuestTermType eQuestType, int nStep,
                                                          bool IsRewardComplete);
    Found<DataObject::LocalAchievementData> GetAchievementData(DefsQuest::E_QuestTermType eQuestType);
};
