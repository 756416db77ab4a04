/*
 * Tells its group when the button has to step out or back in, as its alarm turns on or off.
 */
#include "game/lobby/hud/TopMenuDynamicAlarmButton.h"

#include "game/framework/alarm/AlarmController.h"
#include "game/framework/loop/GamePlayManager.h"

COMPONENT(TopMenuDynamicAlarmButton)

void TopMenuDynamicAlarmButton::Init(Callback<void(bool, TopMenuDynamicAlarmButton&)> onChangeAlarm) {
    _onChangeAlarm = std::move(onChangeAlarm);
    _alarmElement = &GamePlayManager::Instance()->GameAlarmController().GetAlarmElement(_alarmType);
    _alarmElement->onChangeElement.add(this, &TopMenuDynamicAlarmButton::UpdateInfo);
    // This may call the callback at once, so it has to be stored by now.
    UpdateInfo();
}

void TopMenuDynamicAlarmButton::UpdateInfo() {
    if (_alarmElement->IsActive() == _bOutSide) return;
    // Comes before the flag turns, as Open does nothing for a button outside: one stepping out
    // unfolds, one going back doesn't.
    Open();
    _bOutSide = !_bOutSide;
    _onChangeAlarm(_bOutSide, *this);
}

void TopMenuDynamicAlarmButton::Open() {
    if (!_bOutSide) TopMenuInSideButton::Open();
}
