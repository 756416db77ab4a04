#pragma once

#include "game/lobby/hud/MenuComponentElement.h"

class TopMenuDynamicAlarmButton;
class TopMenuInSideButton;

/// A part of the lobby with buttons that fold away behind one.
class TopMenuGroup : public MenuComponentElement {
public:
    FIELDS(TopMenuGroup, _quickGroupContainer, _btnOpen, _btnClose, _imgBg, _buttonGroups)
    OPERATIONS(TopMenuGroup, OnClickOpenGroup, OnClickCloseGroup)

    void OnClickOpenGroup() { OpenMenuGroup(); }
    void OnClickCloseGroup() { CloseMenuGroup(false); }
    bool IsOpen() const { return _btnClose->shown(); }
    void OpenMenuGroup();
    /// Forced, it is folded at once.
    void CloseMenuGroup(bool bForce);

private:
    void onStart() override;
    void _OnChangeDynamicButtonAlarm(bool bOutSide, TopMenuDynamicAlarmButton& button);
    void _ShowGroup(bool bShow);

    Ref<Object> _quickGroupContainer, _buttonGroups; ///< of the buttons outside, and inside
    Ref<Object> _btnOpen, _btnClose, _imgBg;

    std::vector<Ref<TopMenuInSideButton>> _inSideButtons;
    std::vector<Ref<TopMenuDynamicAlarmButton>> _dynamicButtons; ///< by priority
    Motion _sequence;                                            ///< ends a folding
};

/// The buttons along the left edge.
class LeftSideMenu : public TopMenuGroup {
public:
    FIELDS(LeftSideMenu)
};
