#pragma once

#include "game/state/records/QuestRecords.h"

/// The quests of a player's first days.
class SavedBeginnerQuest {
public:
    static constexpr const char* BEGINNER_QUEST = "BeginnerQuest";
    enum State { NotStarted = 0, Running = 1, Finished = 2, NotOffered = 3 };

    DataObject::LocalBeginnerQuestInfo BeginnerQuestInfo;

    /// Starts them, once, unless the player has already what they are for.
    void SaveBeginnerQuestData();
    void CheckBeginnerQuest();
};
