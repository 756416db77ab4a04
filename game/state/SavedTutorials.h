#pragma once

#include "game/state/records/QuestRecords.h"

/// What the player has been taught.
class SavedTutorials {
public:
    static constexpr const char* TUTORIAL = "Tutorial";

    DataObject::LocalTutorialList Tutorial;

    void SaveTutorialData();
    bool IsClearedTutorial(int tutorialId) const;
    /// The first lessons are over, and the whole game is open.
    bool KnowsTheCamp() const;
    /// Tells so every time.
    void ClearTutorial(int tutorialId);
};
