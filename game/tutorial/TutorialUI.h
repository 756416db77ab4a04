#pragma once

#include "game/tutorial/TutorialBook.h"
#include "game/ui/UIBase.h"

/// Lies over all other screens and shows what to do.
class TutorialUI : public UIBase {
public:
    FIELDS(TutorialUI, tutorialBook)

    Ref<Fernhollow::Tutorial::TutorialBook> tutorialBook;
    float autoProduceDelay = 5;    ///< seconds until the heart of a lesson comes back
    bool blockAutoProduce = false; ///< a heart waits for a tap

    int GetCurrrentTutorialId() const { return tutorialBook->GetTutorialId(); }
    void CloseAllGuideHand() {} // unbuilt
    void CloseAnotherUI() {}    // unbuilt
    /// Whether a tap on the traveler does something; two pages are about the first one alone.
    bool CanTouchTargetInTutorial(int actorId) const {
        return actorId == 1 || !(tutorialBook->IsTutorialOn(12) || tutorialBook->IsTutorialOn(15));
    }
    /// Whether one of the pages on decorating runs.
    bool CheckDecoTutorialOn() const {
        int page = tutorialBook->GetTutorialId();
        return page >= 19 && page <= 25;
    }
};
