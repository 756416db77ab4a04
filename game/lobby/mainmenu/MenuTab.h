#pragma once

#include "game/lobby/mainmenu/MenuButton.h"

/// A bar of tabs that comes and goes with the tweens "Open" and "Close" of its own object. Its tabs are known by their
/// place in `_menuButtonList`.
class MenuTab : public Component {
public:
    FIELDS(MenuTab, _menuButtonList)
    OPERATIONS(MenuTab, SelectTab)

    void Init(Callback<void(int)> onSelect);
    void Open();
    void Close();

    /// Neither does anything while the bar is closed, nor for a tab that is locked or selected. The first calls back.
    void SelectTab(int index);
    bool SelectTabUI(int index);

    void Lock(int index) { _Tab(index).Lock(true); }
    void Unlock(int index) { _Tab(index).Lock(false); }
    bool IsLock(int index) const { return _Tab(index).IsLock(); }

private:
    MenuButton& _Tab(int index) const { return *_menuButtonList.at(size_t(index)); }

    std::vector<Ref<MenuButton>> _menuButtonList;
    TweenGroup _openTween, _closeTween;
    Callback<void(int)> _CallbackBottomMenuTabButton;
    Ref<MenuButton> _currentMenu;
    bool _bOpen = false;
    Motion _closing;
};
