/*
 * Runs the sheet of the main menu: which page is current, how it opens and closes, and how pages
 * change by tab or by finger. A chosen tab slides the old page out and the new one in at once. A
 * drag goes through _UpdateMenuSlide, which readies the neighbour, and _EndMenuSlide, which
 * finishes the turn or undoes it. _nextSide is 0 while no drag is under way, and
 * _currentSelectMenu changes before the move is over.
 */
#include "game/lobby/mainmenu/MainMenu.h"

#include "engine/motion/Sequence.h"
#include "engine/ui/CanvasGroup.h"
#include "game/camera/CameraManager.h"
#include "game/camera/TouchManager.h"
#include "game/economy/screens/Menu_TravelArea.h"
#include "game/framework/messages/MenuMessages.h"
#include "game/lobby/mainmenu/MainMenuSlide.h"
#include "game/lobby/mainmenu/MenuTab.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/popups/PowerUpUI.h"

COMPONENT(MainMenu)

static void setCameraView(CameraViewType view) {
    if (auto cameras = CameraManager::Instance()) cameras->SetCameraView(view);
}

static void letTravelersBeTouched(bool canTouch) {
    if (auto touches = TouchManager::Instance()) touches->SetTouchOnOff(canTouch);
}

void MainMenu::Init() {
    for (const Ref<BaseMenu>& page : _mainMenus) page->Init();
    _mainScroll->Init({this, &MainMenu::_UpdateMenuSlide}, {this, &MainMenu::_EndMenuSlide},
                      {this, &MainMenu::_ReverseMenuSlide});
    _menuTab->Init({this, &MainMenu::_OnSelectMainMenu});
    _menuTab->object().hide();
    _HideSheet();
    _messages.Listen(this, &MainMenu::_OnMainMenuOpen);
}

void MainMenu::Release() {
    for (const Ref<BaseMenu>& page : _mainMenus)
        if (page) page->Release();
    _messages.StopListening();
}

void MainMenu::Execute(float dt) {
    if (!_bOpen) return;
    for (const Ref<BaseMenu>& page : _mainMenus) page->Execute(dt);
}

void MainMenu::SetActiveMainMenuSlide(bool bActive) { _mainScroll->_bActive = bActive; }

Ref<BaseMenu> MainMenu::_PageAt(int index) const {
    return index >= 0 && index < int(_mainMenus.size()) ? _mainMenus[size_t(index)] : nullptr;
}

// Opening and closing

void MainMenu::Open(int nIndex) {
    // Without an index it returns to the page kept by Close(true), or else to the default one.
    if (nIndex == -1) nIndex = _currentSelectMenu ? _CurrentIndex() : int(_defaultMenu);
    _menuTab->Open();
    if (std::exchange(_bOpen, true)) {
        _menuTab->SelectTab(nIndex);
    } else {
        leadsBackTo.reset();
        // Resets and hides all pages, so it has to come before the chosen one opens.
        _ShowSheet();
        _menuTab->SelectTabUI(nIndex);
        _currentSelectMenu = _PageAt(nIndex);
        _currentSelectMenu->Open(true);
    }
    setCameraView(CameraViewType::Menu);
    _lobby = hideLobby();
    letTravelersBeTouched(false);
    constexpr float aboveSheet = 170;
    // With a parent 900 high and half a canvas of 640, the popup hangs from 260 + 170 = 430.
    float sheetTop = _mainScroll->object().parent()->transform().size().y - UIManager::Instance().CanvasHalfSize().y;
    UIManager::Instance().powerUpUI->HangFrom(sheetTop + aboveSheet);
}

void MainMenu::OpenKeepMenu() {
    if (_currentSelectMenu) Open(_CurrentIndex());
}

void MainMenu::_OnMainMenuOpen(const Message::MainMenuOpen& message) {
    Open(int(message.mainMenuType));
    if (message.mainMenuType == E_MainMenuType::TravelArea)
        object().find<Menu_TravelArea>()->OpenSellInfoSlotWithPosition(message.contentId);
}

void MainMenu::Close(bool bKeepState) {
    // Touches come back only if the menu was open; the rest runs even when it was not.
    if (std::exchange(_bOpen, false)) letTravelersBeTouched(true);
    _lobby.release();
    UIManager::Instance().powerUpUI->HangFrom(PowerUpUI::usualHeight);
    _menuTab->Close();
    if (_currentSelectMenu) _currentSelectMenu->Close();
    _nextSelectMenu = nullptr;
    // With the side at 0, a drag that ends after this changes nothing in _EndMenuSlide.
    _nextSide = 0;
    _SinkSheet();
    if (!bKeepState) {
        _currentSelectMenu = nullptr;
        setCameraView(CameraViewType::Normal);
    }
}

void MainMenu::_ShowSheet() {
    TweenGroup(object(), "Sink").pause();
    _HideSheet();
    _mainScroll->get<CanvasGroup>()->setTouchable(true);
    _mainScroll->object().show();
    _waveBack->show();
    TweenGroup(object(), "Rise").restart();
    _sequence = sequence().wait(0.8f).call(this, [this] {
        _waveBack->hide();
        _normalBack->show();
    });
}

/// It has closed already; only its picture goes down.
void MainMenu::_SinkSheet() {
    if (!_mainScroll->object().shown()) return;
    // Nothing on the sheet should react while it is on its way down; _ShowSheet undoes this.
    _mainScroll->get<CanvasGroup>()->setTouchable(false);
    TweenGroup(object(), "Rise").pause();
    TweenGroup sinking(object(), "Sink");
    sinking.restart();
    _sequence.kill();
    _sequence = sequence().wait(sinking.length()).call(this, &MainMenu::_HideSheet);
}

void MainMenu::_HideSheet() {
    _sequence.kill();
    for (const Ref<BaseMenu>& page : _mainMenus) {
        page->ResetPosition();
        page->object().hide();
    }
    _mainScroll->object().hide();
    _waveBack->hide();
    _normalBack->hide();
}

// Turning pages

void MainMenu::_OnSelectMainMenu(int nIndex) {
    // _EndMenuSlide makes the new page current before it selects the tab, so a call from there
    // ends here.
    if (nIndex == _CurrentIndex()) return;
    if (_nextSide != 0) _ReverseMenuSlide();
    float side = nIndex > _CurrentIndex() ? 1 : -1;
    // The small push gives Forward its direction: for a page to the right, -0.01 sends the old one
    // to -1.
    _currentSelectMenu->In(-0.01f * side);
    _currentSelectMenu->Forward(true);

    _currentSelectMenu = _PageAt(nIndex);
    _currentSelectMenu->ResetPosition();
    _currentSelectMenu->Open(false);
    // For a page to the right, going from -1 to 0.01 is a change of 1.01, which puts its parts
    // just past the right edge before they move home.
    _currentSelectMenu->SetCurrentValue(-side);
    _currentSelectMenu->Out(0.01f * side);
    _currentSelectMenu->Forward(true);
}

void MainMenu::_UpdateMenuSlide(float fValue) {
    if (fValue == 0 || !_bOpen) return;
    // A finger that crosses its starting point changes sides, and the other neighbour takes over.
    if (int side = fValue < 0 ? 1 : -1; side != _nextSide) _PrepareNeighbour(side);
    _currentSelectMenu->In(fValue);
    if (_nextSelectMenu) _nextSelectMenu->Out(fValue);
    _preSlideValue = fValue;
}

/// Its value is set so that the first change takes its parts to that edge.
void MainMenu::_PrepareNeighbour(int side) {
    if (_nextSelectMenu) _nextSelectMenu->object().hide();
    _nextSide = side;
    int index = _CurrentIndex() + side;
    // Past either end, or at a locked tab, there is no neighbour: the current page still follows
    // the finger, and _EndMenuSlide turns it back.
    _nextSelectMenu = _PageAt(index) && !_menuTab->IsLock(index) ? _PageAt(index) : nullptr;
    if (_nextSelectMenu) {
        _nextSelectMenu->ResetPosition();
        _nextSelectMenu->Open(false);
        _nextSelectMenu->SetCurrentValue(float(-side));
    }
    // With its state back at None, the current page gathers its parts anew at the next In.
    _currentSelectMenu->ResetPosition();
}

void MainMenu::_EndMenuSlide() {
    if (std::exchange(_nextSide, 0) == 0) return;
    Ref<BaseMenu> next = std::exchange(_nextSelectMenu, nullptr);
    // A drag of -0.12 turns the page; -0.08, or exactly 0.1, springs back.
    if (next && std::abs(_preSlideValue) > 0.1f) {
        std::exchange(_currentSelectMenu, next)->Forward(false);
        next->Forward(false);
        _menuTab->SelectTab(_CurrentIndex());
        return;
    }
    _currentSelectMenu->Reverse();
    if (next) next->Reverse();
}

void MainMenu::_ReverseMenuSlide() {
    _nextSide = 0;
    // The current page jumps home at once, while the neighbour slides back out and hides itself.
    if (_currentSelectMenu) _currentSelectMenu->ResetPosition();
    if (auto next = std::exchange(_nextSelectMenu, nullptr)) next->Reverse();
}
