/*
 * Folds and unfolds a group of buttons, and moves those whose alarm is on into a container that
 * folding doesn't hide.
 */
#include "game/lobby/hud/TopMenuGroup.h"

#include "engine/motion/Sequence.h"
#include "game/lobby/hud/TopMenuDynamicAlarmButton.h"

COMPONENT(TopMenuGroup)
COMPONENT(LeftSideMenu)

void TopMenuGroup::onStart() {
    _inSideButtons = object().findAll<TopMenuInSideButton>();
    _dynamicButtons = object().findAll<TopMenuDynamicAlarmButton>();
    std::ranges::stable_sort(_dynamicButtons, {}, &TopMenuDynamicAlarmButton::Priority);
    CloseMenuGroup(true);
    // Init may move buttons out at once, so the lists are gathered and sorted before it.
    for (const auto& button : _dynamicButtons) button->Init({this, &TopMenuGroup::_OnChangeDynamicButtonAlarm});
}

void TopMenuGroup::OpenMenuGroup() {
    // A folding under way would otherwise hide the group just opened.
    _sequence.kill();
    _btnOpen->hide();
    _btnClose->show();
    _ShowGroup(true);
    for (const auto& button : _inSideButtons) button->Open();
}

void TopMenuGroup::CloseMenuGroup(bool bForce) {
    _sequence.kill();
    _btnOpen->show();
    _btnClose->hide();
    if (bForce) return _ShowGroup(false);
    float longest = 0;
    // Lengths of 0.2, 0.3 and 0 give a wait of 0.3; a dynamic button that is outside answers 0.
    for (const auto& button : _inSideButtons) longest = std::max(longest, button->Close());
    _sequence = sequence().wait(longest).call(this, [this] { _ShowGroup(false); });
}

void TopMenuGroup::_ShowGroup(bool bShow) {
    _imgBg->setShown(bShow);
    _buttonGroups->setShown(bShow);
}

void TopMenuGroup::_OnChangeDynamicButtonAlarm(bool bOutSide, TopMenuDynamicAlarmButton& button) {
    button.object().setParent(bOutSide ? _quickGroupContainer : _buttonGroups, Object::Pose::KeepLocal);
    // All are moved in order of priority, so their order doesn't depend on which alarm changed
    // first.
    for (const auto& each : _dynamicButtons) each->object().moveToFront();
}
