/*
 * Opens a guide by its id, but stays silent during the tutorial that it would cover.
 */
#include "game/events/kit/EventGuide.h"

#include "game/data/definitions/TutorialValue.h"
#include "game/tutorial/TutorialBook.h"
#include "game/tutorial/TutorialUI.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"

// The general flag is tested first, so the tutorial's screen is not touched outside a tutorial.
bool isEventTutorialOn() {
    const UIManager& screens = UIManager::Instance();
    return screens.IsTutorialOn &&
           screens.tutorialUI->tutorialBook->IsTutorialOn(DefsValue::TutorialValue::TUTORIAL_INVITE_CRAFT_FRIENT_ID);
}

void showEventGuide(int guideId) {
    if (!isEventTutorialOn())
        UIManager::Instance().Show(E_UIType::GuidePopUpUI, UI::UIParamGuideData{.guideId = guideId});
}
