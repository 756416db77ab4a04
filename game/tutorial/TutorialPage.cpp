/*
 * Runs one page as a row of numbered steps. StartTutorial moves to the next number and starts the
 * actions of that step together. ClearTutorial leaves a step by starting the next one or, when
 * none starts, by handing the page back to the book. Whether a page counts as cleared is a
 * separate matter, settled by the player's record and the end conditions.
 */
#include "game/tutorial/TutorialPage.h"

#include "game/data/definitions/TutorialValue.h"
#include "game/events/EventController.h"
#include "game/events/puzzles/PersonalEventController.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/lobby/Greetings.h"
#include "game/lobby/MenuUI.h"
#include "game/quests/daily/DailyRequestQuestController.h"
#include "game/shop/InAppManager.h"
#include "game/social/SocialController.h"
#include "game/state/LocalUserInfo.h"
#include "game/tutorial/TutorialUI.h"
#include "game/ui/UIManager.h"

namespace Fernhollow::Tutorial {

COMPONENT(TutorialAction)
COMPONENT(TutorialPage)

using namespace DefsValue::TutorialValue;

// _isGivenUp isn't reset here, so a page that was given up still can't start after a reset.
void TutorialPage::Init(TutorialBook& book) {
    _book = &book;
    _currentStep = 0;
    object().hide();
}

bool TutorialPage::MayStart() const {
    return !_isGivenUp && std::ranges::all_of(startConditions, &TutorialStartChecker::holds);
}

// Though const, this can write: when the end conditions hold, the page is recorded as cleared. The
// next call then returns at the record, so what follows it isn't repeated.
bool TutorialPage::IsClearedTutorial() const {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    if (player.IsClearedTutorial(tutorialId)) return true;
    // all_of is true for an empty list, so without the first test a page with no end conditions
    // would count as cleared at once.
    if (endConditions.empty() || !std::ranges::all_of(endConditions, &TutorialClearChecker::holds)) return false;
    player.ClearTutorial(tutorialId);
    if (tutorialId == TUTORIAL_DECO_END) SocialController::Instance()->CheckOpenContent();
    // The game was ended after the deed, and has started again without the store.
    if (tutorialId == TUTORIAL_BASECAMP_ID) InAppManager::Instance().InitStore();
    return true;
}

bool TutorialPage::StartTutorial() {
    TutorialUI& overlay = _book->Overlay();
    if (GamePlayManager::Instance()->PlayMode() == GamePlayMode::DecoObject && !overlay.CheckDecoTutorialOn())
        return false;
    object().show();
    _currentStep++;
    // The numbers must run on from 1 without a gap: with steps 1, 2 and 4 the search for 3 fails,
    // and the page ends after 2.
    auto step = std::ranges::find_if(tutorialActions, [&](auto& step) { return step->orderNum == _currentStep; });
    if (step == tutorialActions.end()) return false;
    if (tutorialId == TUTORIAL_BASECAMP_ID) UIManager::Instance().menuUI->SetActiveMainMenuSlide(false);
    startAll((*step)->actions);
    return true;
}

/// The first lessons are over.
static void openWholeGame() {
    MenuUI& lobby = *UIManager::Instance().menuUI;
    lobby.object().show();
    lobby.SetActiveMainMenuSlide(true);
    lobby.OnClickFoldGroupBtn();
    InAppManager::Instance().InitStore();
    EventController::Instance()->Init();
    PersonalEventController::Instance()->Init();
    DailyRequestQuestController::Instance()->Init();
    DailyRequestQuestController::Instance()->ForceReallocateDailyQuest();
}

void TutorialPage::ClearTutorial() {
    if (StartTutorial()) return;
    if (resetUI) _book->Overlay().LeadBack();
    const int id = tutorialId; // the last page ends with the overlay
    // The book may start the next page within this call. So LeadBack has to come before it, and
    // IsTutorialOn below tells of that next page.
    _book->ClearTutorial(*this);
    UIManager& screens = UIManager::Instance();
    if (id == TUTORIAL_BASECAMP_ID) openWholeGame();
    if (id == TUTORIAL_DO_CRAFT_ID) screens.IsTutorialOn = true;
    // A page that has followed at once would block these popups, and they would cover what it points at.
    if (id == TUTORIAL_QUEST_INFO && !_book->IsTutorialOn()) {
        screens.IsTutorialOn = false;
        Greetings::ShowFirstOpenUI();
    }
}

} // namespace Fernhollow::Tutorial
