/*
 * Keeps at most one tab of the bar selected and plays the bar's coming and going. A tap runs
 * through SelectTab, which calls back only if SelectTabUI really changed the selection. Init must
 * precede Open, as it fetches the tweens.
 */
#include "game/lobby/mainmenu/MenuTab.h"

#include "engine/motion/Sequence.h"
#include "engine/ui/CanvasGroup.h"

COMPONENT(MenuTab)

void MenuTab::Init(Callback<void(int)> onSelect) {
    _openTween = TweenGroup::ofObjectAlone(object(), "Open");
    _closeTween = TweenGroup::ofObjectAlone(object(), "Close");
    _CallbackBottomMenuTabButton = std::move(onSelect);
    for (const Ref<MenuButton>& tab : _menuButtonList) tab->SelectTab(false);
}

void MenuTab::Open() {
    if (std::exchange(_bOpen, true)) return;
    // A hide still pending from the last Close would otherwise take away the reopened bar.
    _closing.kill();
    _closeTween.pause();
    get<CanvasGroup>()->setTouchable(true);
    object().show();
    _openTween.restart();
}

void MenuTab::Close() {
    if (!std::exchange(_bOpen, false)) return;
    if (auto selected = std::exchange(_currentMenu, nullptr)) selected->SelectTab(false);
    if (_closeTween.all().empty()) return;
    _openTween.pause();
    _closeTween.restart();
    get<CanvasGroup>()->setTouchable(false); // the lobby's own buttons are there already
    _closing = sequence().wait(_closeTween.length()).call(this, [this] { object().hide(); });
}

void MenuTab::SelectTab(int index) {
    if (SelectTabUI(index)) _CallbackBottomMenuTabButton(index);
}

bool MenuTab::SelectTabUI(int index) {
    if (!_bOpen || IsLock(index) || _currentMenu == &_Tab(index)) return false;
    if (_currentMenu) _currentMenu->SelectTab(false);
    // Set before SelectTab calls back, so a listener that selects the same tab again gets false
    // and causes no loop.
    _currentMenu = &_Tab(index);
    _currentMenu->SelectTab(true);
    return true;
}
