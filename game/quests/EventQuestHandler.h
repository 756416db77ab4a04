#pragma once

#include "game/quests/BaseQuestHandler.h"
#include "game/quests/EventQuestElement.h"

/// Counts for the quests of all running events. The events own and save them.
class EventQuestHandler : public BaseQuestHandler {
public:
    /// Whenever the events have changed their quests.
    void Init() override;
    void UpdateQuest(E_QuestTermType eQuestType, int nCount, int nId) override;
    bool AwaitsPlayTime() const override;
    void CheckAlarm() const;

private:
    std::vector<Ref<EventQuestElement>> _currentEventQuests;
};
