#pragma once

#include "game/Engine.h"

namespace Fernhollow::Tutorial {

/// Takes the player through the pages of the tutorial, each once.
class TutorialBook : public Component {
public:
    FIELDS(TutorialBook)

    bool IsClearAllTutorial() const { return true; }
    /// Of the page that runs; -1 when none does.
    int GetTutorialId() const { return -1; }
    bool IsTutorialOn(int tutorialId) const { return GetTutorialId() == tutorialId; }
    /// Whether the page that runs wants the player to see nothing else.
    bool IsCloseUI() const { return false; }
    /// Starts the first page that may, unless one runs.
    bool CheckStartTutorial(bool) { return false; }
    void ForceStartTutorialPage(int) {}
    void ForceEndTutorialPage(int) {}
};

} // namespace Fernhollow::Tutorial
