/*
 * Declares the handler that counts for the beginner quests and sets their alarm.
 */
#pragma once

#include "game/quests/BaseQuestHandler.h"

class BeginnerQuestController;

/// Counts for the quests of the BeginnerQuestController.
class BeginnerQuestHandler : public BaseQuestHandler {
public:
    void Init() override;
    void UpdateQuest(E_QuestTermType eQuestType, int nCount, int nId) override;
    bool AwaitsPlayTime() const override;
    void CheckAlarm() const;

private:
    // Null until Init; UpdateQuest and CheckAlarm allow for that.
    Ref<BeginnerQuestController> _beginnerQuestController;
};
