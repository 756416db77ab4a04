/*
 * Picks the tutorial page to run and holds it in _currentPage until it ends. Init collects the
 * pages that aren't cleared, CheckStartTutorial chooses and starts one, and a page reports back
 * through ClearTutorial, which drops it and looks for the next. A page can also be forced in, with
 * a frame between choosing and starting it. _currentPage is what marks a page as running, so a
 * path that ends one must let go of it there.
 */
#include "game/tutorial/TutorialBook.h"

#include "game/framework/Lists.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/tutorial/TutorialPage.h"
#include "game/tutorial/TutorialUI.h"
#include "game/ui/UIManager.h"

namespace Fernhollow::Tutorial {

COMPONENT(TutorialBook)

/// It goes on from the intro, in its weather.
static constexpr int openingPage = 1;

void TutorialBook::Init(TutorialUI& tutorialUI) {
    _tutorialUI = &tutorialUI;
    _pages = object().findAll<TutorialPage>();
    _CheckPage();
    for (const Ref<TutorialPage>& page : _pages) page->Init(*this);
    _currentPage = nullptr;
}

TutorialUI& TutorialBook::Overlay() const { return *_tutorialUI; }

// Asking a page can also record it as cleared. Going from the back keeps the indices still to come
// valid after an erase.
void TutorialBook::_CheckPage() {
    for (size_t i = _pages.size(); i-- > 0;)
        if (_pages[i]->IsClearedTutorial()) _pages.erase(_pages.begin() + ptrdiff_t(i));
}

Ref<TutorialPage> TutorialBook::_FindPage(int tutorialId) const {
    for (const Ref<TutorialPage>& page : _pages)
        if (page->tutorialId == tutorialId) return page;
    return nullptr;
}

// The opening page, as long as it is in _pages, is taken without asking its start conditions.
Ref<TutorialPage> TutorialBook::_NextPage() const {
    for (const Ref<TutorialPage>& page : _pages)
        if (page->tutorialId == openingPage || (!page->IsClearedTutorial() && page->MayStart())) return page;
    return nullptr;
}

// False can also mean that a page runs already. Without startTutorialImmediately a page that may
// start is only reported, but finding none still hides an activated overlay after the frame.
bool TutorialBook::CheckStartTutorial(bool startTutorialImmediately) {
    if (_pages.empty()) {
        GamePlayManager::Instance()->CallAfterFrame({this, [] { UIManager::Instance().Close(E_UIType::TutorialUI); }});
        return false;
    }
    if (_currentPage) return false;
    _CheckPage();
    Ref<TutorialPage> page = _NextPage();
    if (page && !startTutorialImmediately) return true;
    _currentPage = page;
    if (!page || !StartTutorial()) {
        // The page may have been shown and have counted a step before it failed, so it is put back
        // to its beginning.
        if (_currentPage) _ResetTutorialPage();
        if (_tutorialUI->IsActivated())
            GamePlayManager::Instance()->CallAfterFrame({this, &TutorialBook::_HideWhenIdle});
        return false;
    }
    if (!IsCloseUI()) _tutorialUI->ReturnAllTouchsOn();
    return true;
}

/// A page may have started since it was asked for.
void TutorialBook::_HideWhenIdle() {
    if (!_currentPage) UIManager::Instance().HideUI(E_UIType::TutorialUI, false);
}

bool TutorialBook::StartTutorial() {
    if (_currentPage->tutorialId != openingPage)
        if (auto rain = _tutorialUI->GetTutorialObj("Tag_IntroRainBox", false, {})) rain->hide();
    return _currentPage->StartTutorial();
}

void TutorialBook::ClearTutorial(TutorialPage& page) {
    // Let go before CheckStartTutorial, which starts nothing while a page is set.
    if (_currentPage == &page) _currentPage = nullptr;
    std::erase(_pages, &page);
    page.object().hide();
    if (_pages.empty())
        UIManager::Instance().Close(E_UIType::TutorialUI);
    else
        CheckStartTutorial(true);
}

void TutorialBook::ForceStartTutorialPage(int tutorialId) {
    Ref<TutorialPage> page = _FindPage(tutorialId);
    if (!page || page->IsClearedTutorial()) return;
    for (const TutorialStartChecker& start : page->startConditions) {
        // Asking records a page that the player has left behind.
        Ref<TutorialPage> earlier = _FindPage(start.tutorialId);
        if (earlier && start.condition == TutorialStartCondition::ClearTutorial) earlier->IsClearedTutorial();
    }
    if (!page->MayStart() || page == _currentPage) return;
    if (_currentPage) _ResetTutorialPage();
    // Set a frame early, so that CheckStartTutorial starts no other page in the meantime.
    _currentPage = page;
    GamePlayManager::Instance()->CallAfterFrame({this, &TutorialBook::_StartForcedPage});
}

/// It may have been ended since, or have begun in the ordinary way.
void TutorialBook::_StartForcedPage() {
    // A shown page has begun already: its StartTutorial shows it and its Init hides it.
    if (!_currentPage || _currentPage->object().shown()) return;
    _tutorialUI->Show();
    if (!_currentPage->StartTutorial()) _tutorialUI->Hide(false);
}

void TutorialBook::GiveUpPage() {
    if (_currentPage) _currentPage->GiveUp();
}

void TutorialBook::ForceEndTutorialPage(int tutorialId) {
    if (IsTutorialOn(tutorialId)) _ResetTutorialPage();
}

void TutorialBook::_ResetTutorialPage() {
    _tutorialUI->ClearGuidance();
    // Init sets the step back to 0 and hides the page. It stays in _pages, so it can be chosen
    // again.
    std::exchange(_currentPage, nullptr)->Init(*this);
}

// Searches the objects again, because _pages lacks the pages that were cleared. Asking can record
// a page as cleared here too.
bool TutorialBook::IsClearAllTutorial() const {
    return std::ranges::all_of(object().findAll<TutorialPage>(), [](auto& page) { return page->IsClearedTutorial(); });
}

bool TutorialBook::IsTutorialOn() const { return bool(_currentPage); }
int TutorialBook::GetTutorialId() const { return _currentPage ? _currentPage->tutorialId : -1; }
bool TutorialBook::IsCloseUI() const { return !_currentPage || _currentPage->closeUI; }
bool TutorialBook::IsCurrentPageWaitUI() const { return _currentPage && _currentPage->isWaitUIOpenPage; }
bool TutorialBook::LeadsThrough(E_UIType screen) const {
    return _currentPage && contains(_currentPage->screens, screen);
}

} // namespace Fernhollow::Tutorial
