#pragma once

#include "game/Engine.h"
#include "game/data/Enumerations.h"

namespace CSVData {
struct QuestData;
}
struct RewardOrigin;

/// Keeps one kind of quests, and passes them what is reported.
class BaseQuestHandler {
public:
    using E_QuestTermType = DefsQuest::E_QuestTermType;

    virtual ~BaseQuestHandler() = default;
    virtual void Init() = 0;
    virtual void UpdateQuest(E_QuestTermType eQuestType, int nCount, int nId) = 0;
    /// Whether one of its quests is about the time that is played, and not clear yet.
    virtual bool AwaitsPlayTime() const = 0;

    /// What the game's own state says of a quest, or else what was `reported` of it.
    static int CheckQuestTypeCount(E_QuestTermType eQuestType, int nId, int reported = 0);

protected:
    /// The makers are told at which `occasion` rubies were given.
    static void _Grant(const CSVData::QuestData& row, const char* occasion, const RewardOrigin& origin);
    static void _SetAlarm(E_AlarmType type, int count);
};
