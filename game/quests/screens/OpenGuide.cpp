/*
 * Shows the guide popup for an id, unless the tutorial is on and its book is at lesson 13.
 */
#include "game/quests/screens/OpenGuide.h"

#include "game/tutorial/TutorialUI.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"

bool openGuide(int guideId) {
    constexpr int lesson = 13;
    UIManager& screens = UIManager::Instance();
    if (screens.IsTutorialOn && screens.tutorialUI->tutorialBook->IsTutorialOn(lesson)) return false;
    screens.Show(E_UIType::GuidePopUpUI, UI::UIParamGuideData{.guideId = guideId});
    return true;
}
