#pragma once

#include "game/Engine.h"
#include "game/data/Enumerations.h"

class TutorialUI;

namespace Fernhollow::Tutorial {

class TutorialPage;

/// Takes the player through the pages below it, each once. Of those that may start, the first does.
class TutorialBook : public Component {
public:
    FIELDS(TutorialBook)

    void Init(TutorialUI& tutorialUI);
    TutorialUI& Overlay() const;

    /// Starts the first page that may, unless one runs; or only answers whether there is one.
    bool CheckStartTutorial(bool startTutorialImmediately);
    /// Starts a page on the next frame in place of the one that runs, if it may start at all.
    void ForceStartTutorialPage(int tutorialId);
    /// If it runs. It begins with its first step the next time.
    void ForceEndTutorialPage(int tutorialId);
    /// Keeps the page that runs from beginning anew once it has ended.
    void GiveUpPage();
    bool StartTutorial();
    /// The page has no more steps.
    void ClearTutorial(TutorialPage& page);

    bool IsClearAllTutorial() const;
    bool IsTutorialOn() const;
    bool IsTutorialOn(int tutorialId) const { return IsTutorialOn() && GetTutorialId() == tutorialId; }
    /// The page that runs; -1 when none does.
    int GetTutorialId() const;
    /// Whether the page that runs wants the player to see nothing else.
    bool IsCloseUI() const;
    bool IsCurrentPageWaitUI() const;
    /// Whether the player comes to that screen on the page that runs.
    bool LeadsThrough(E_UIType screen) const;

private:
    void _CheckPage();
    Ref<TutorialPage> _FindPage(int tutorialId) const;
    Ref<TutorialPage> _NextPage() const;
    void _HideWhenIdle();
    void _StartForcedPage();
    void _ResetTutorialPage();

    Ref<TutorialUI> _tutorialUI;
    std::vector<Ref<TutorialPage>> _pages; ///< that are not cleared
    Ref<TutorialPage> _currentPage;
};

} // namespace Fernhollow::Tutorial
