/*
 * Members of other classes that put a question to the tutorial overlay or start a page in it, and
 * that cope when there is no overlay.
 */
#include "game/data/definitions/TutorialValue.h"
#include "game/platform/LogManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/tutorial/TutorialUI.h"
#include "game/ui/UIBase.h"
#include "game/ui/UIManager.h"

// Where the screens, the camera and the log ask the tutorial.

using namespace DefsValue::TutorialValue;

// False for a screen without a TutorialUI, and otherwise until all pages of its book are cleared.
bool UIManager::_IsFinishedTutorial(const Object& screen) {
    auto tutorial = screen.get<TutorialUI>();
    return tutorial && tutorial->tutorialBook->IsClearAllTutorial();
}

bool UIManager::IsDecoTutorialOn() const { return IsTutorialOn && tutorialUI && tutorialUI->CheckDecoTutorialOn(); }

/// Two screens have a page of the tutorial that starts with them.
void UIBase::_ForceTutorialCheck() {
    auto tutorial = UIManager::Instance().tutorialUI;
    if (!tutorial) return;
    auto start = [&](int page) {
        // ForceStartTutorialPage still asks the start conditions, so opening the screen may start
        // nothing.
        if (!LocalUserInfo::Instance()->IsClearedTutorial(page)) tutorial->tutorialBook->ForceStartTutorialPage(page);
    };
    if (UI_Type() == E_UIType::CraftUI) start(TUTORIAL_DO_CRAFT_ID);
    if (UI_Type() == E_UIType::TargetViewDetailUI) start(TUTORIAL_HAPPY_LEVEL_UP_ID);
}

void LogManager::SendTutorialCrashEvent(const std::string& func, const std::string& tag) {
    auto tutorial = UIManager::Instance().tutorialUI;
    int page = tutorial ? tutorial->GetCurrrentTutorialId() : -1;
    // Page 12, func Next and tag Door give Tutorial_Crash_12_Next_Door; without an overlay and a
    // tag it is Tutorial_Crash_-1_Next.
    SimpleEvent("Tutorial_Crash_" + std::to_string(page) + "_" + func + (tag.empty() ? "" : "_" + tag));
}
