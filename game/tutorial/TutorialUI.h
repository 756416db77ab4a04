#pragma once

#include "game/tutorial/TutorialBook.h"
#include "game/ui/UIBase.h"

/// Lies over all other screens and shows what to do.
class TutorialUI : public UIBase {
public:
    FIELDS(TutorialUI, tutorialBook)

    Ref<Fernhollow::Tutorial::TutorialBook> tutorialBook;

    void CloseAnotherUI() {}
    /// Whether one of the pages on decorating runs.
    bool CheckDecoTutorialOn() const {
        int page = tutorialBook->GetTutorialId();
        return page >= 19 && page <= 25;
    }
};
