#pragma once

#include "engine/object/Hold.h"
#include "game/data/Enumerations.h"
#include "game/framework/MessageListeners.h"
#include "game/lobby/mainmenu/BaseMenu.h"

class MainMenuSlide;
class MenuTab;
namespace Message {
struct MainMenuOpen;
}

/// The sheet at the foot of the lobby. It shows one of its pages, which tabs and swipes turn.
class MainMenu : public Component {
public:
    FIELDS(MainMenu, _mainMenus, _menuTab, _defaultMenu, _mainScroll, _waveBack, _normalBack)

    void Init();
    void Release();
    void Execute(float dt);

    /// Opens at a page of E_MainMenuType; -1 is the one that it has.
    void Open(int nIndex);
    /// Opens at the page that it was told to keep.
    void OpenKeepMenu();
    void Close(bool bKeepState);

    std::optional<E_UIType> leadsBackTo; ///< the screen from which it was opened, this time

    bool IsOpen() const { return _bOpen; }
    bool IsOpenBaseMenu(E_MainMenuType type) const { return _currentSelectMenu && _CurrentIndex() == int(type); }
    void SetActiveMainMenuSlide(bool bActive);

private:
    Ref<BaseMenu> _PageAt(int index) const; ///< none beyond either end
    int _CurrentIndex() const { return int(_currentSelectMenu->MenuType()); }
    void _ShowSheet();
    void _SinkSheet();
    void _HideSheet();

    void _OnMainMenuOpen(const Message::MainMenuOpen& message);
    void _OnSelectMainMenu(int nIndex);
    void _UpdateMenuSlide(float fValue);
    void _PrepareNeighbour(int side);
    void _EndMenuSlide();
    void _ReverseMenuSlide();

    std::vector<Ref<BaseMenu>> _mainMenus;
    Ref<MenuTab> _menuTab;
    E_MainMenuType _defaultMenu = E_MainMenuType::BaseCamp;
    Ref<MainMenuSlide> _mainScroll;
    Ref<Object> _waveBack, _normalBack; ///< the ground while it comes up, and afterwards

    Ref<BaseMenu> _currentSelectMenu, _nextSelectMenu;
    int _nextSide = 0; ///< from where the finger drags the next page in: -1, 1, or 0 without a swipe
    float _preSlideValue = 0;
    bool _bOpen = false;
    Motion _sequence;
    Hold _lobby;
    MessageListeners _messages;
};
