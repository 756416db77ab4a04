#pragma once

#include "game/tutorial/TutorialConditions.h"
#include "game/tutorial/actions/TutorialBasicAction.h"

namespace Fernhollow::Tutorial {

class TutorialBook;

/// One step of a page: actions that start together.
class TutorialAction : public Component {
public:
    FIELDS(TutorialAction, orderNum, actions)

    int orderNum = 1;
    Actions actions;
};

/// One lesson. Nothing of it is saved but that it was cleared, so it must be able to begin again at any moment. Its
/// object is shown while it runs; all that its actions wait for ends with that.
class TutorialPage : public Component {
public:
    FIELDS(TutorialPage, closeUI, resetUI, tutorialId, screens, startConditions, tutorialActions, isWaitUIOpenPage,
           endConditions)

    bool closeUI = true; ///< the controls of all other screens are blocked when it starts
    bool resetUI = true; ///< the lobby comes back when it ends
    int tutorialId = 0;
    std::vector<E_UIType> screens; ///< where it leads through, beside the lobby
    std::vector<TutorialStartChecker> startConditions;
    bool isWaitUIOpenPage = false; ///< the game counts as free until it has waited for a screen

    /// Before its first step.
    void Init(TutorialBook& book);
    bool MayStart() const;
    /// Lets it start again only with the game.
    void GiveUp() { _isGivenUp = true; }
    /// Starts the next step; false when there is none, or it can't start now.
    bool StartTutorial();
    /// After its clear was saved: goes on to the next step, or finishes.
    void ClearTutorial();
    /// Records it as cleared first, when all of its end conditions hold.
    bool IsClearedTutorial() const;

private:
    std::vector<Ref<TutorialAction>> tutorialActions;
    std::vector<TutorialClearChecker> endConditions;
    Ref<TutorialBook> _book;
    int _currentStep = 0;
    bool _isGivenUp = false;
};

} // namespace Fernhollow::Tutorial
