/*
 * Replaces the record of the current quest or of one achievement as a whole and queues it for
 * saving.
 */
#include "game/state/SavedQuests.h"

#include "game/state/LocalUserInfo.h"

using DataObject::LocalAchievementData;

void SavedQuests::SaveQuestData() { LocalUserInfo::Instance()->AddSaveList(QUEST, false); }
void SavedQuests::SaveQuestData(int nId, int nCount, bool isRewardComplete) {
    // The id also moves the border of cleared quests: with 8 saved here, 7 counts as cleared and 8
    // as current.
    Quest = {nId, nCount, isRewardComplete};
    SaveQuestData();
}

void SavedQuests::SaveAchievementData() { LocalUserInfo::Instance()->AddSaveList(ACHIEVEMENT, false); }
LocalAchievementData& SavedQuests::SaveAchievementData(int nCount, DefsQuest::E_QuestTermType eQuestType, int nStep,
                                                       bool IsRewardComplete) {
    SaveAchievementData();
    LocalAchievementData& saved = Achievement.Achivements.findOrAdd(&LocalAchievementData::questType, eQuestType);
    // The record takes the step before the count, unlike the parameters: count 5 and step 2 are
    // stored as 2, 5. The caller gets the stored record itself, not a copy.
    return saved = {eQuestType, nStep, nCount, IsRewardComplete};
}
Found<LocalAchievementData> SavedQuests::GetAchievementData(DefsQuest::E_QuestTermType eQuestType) {
    return Achievement.Achivements.find(&LocalAchievementData::questType, eQuestType);
}
