#pragma once

#include "game/Engine.h"

namespace Fernhollow::Tutorial {

/// Takes the player through the pages of the tutorial, each once.
class TutorialBook : public Component {
public:
    FIELDS(TutorialBook)

    bool IsClearAllTutorial() const { return true; } // unbuilt
    /// Of the page that runs; -1 when none does.
    int GetTutorialId() const { return -1; } // unbuilt
    bool IsTutorialOn(int tutorialId) const { return GetTutorialId() == tutorialId; }
    /// Whether the page that runs wants the player to see nothing else.
    bool IsCloseUI() const { return false; } // unbuilt
    /// Starts the first page that may, unless one runs.
    bool CheckStartTutorial(bool) { return false; } // unbuilt
    void ForceStartTutorialPage(int) {}             // unbuilt
    void ForceEndTutorialPage(int) {}               // unbuilt
};

} // namespace Fernhollow::Tutorial
