/*
 * Shows how many kinds of alarm are on in a menu, and hides itself at zero. The kinds are gathered
 * once in onStart, which then has UpdateInfo run whenever one of them changes.
 */
#include "game/lobby/hud/TopMenuGroupAlarm.h"

#include "game/framework/alarm/AlarmController.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/lobby/hud/TopMenuDynamicAlarmButton.h"
#include "game/ui/effects/AlarmComponent.h"

COMPONENT(TopMenuGroupAlarm)

void TopMenuGroupAlarm::onStart() {
    AlarmController& alarms = GamePlayManager::Instance()->GameAlarmController();
    // Buttons that step out with their alarm take their dots along, so those are left out. The set
    // keeps a type shared by two dots from counting twice.
    for (const auto& dot : _menu->findAll<AlarmComponent>())
        if (!dot->object().findAbove<TopMenuDynamicAlarmButton>()) _alarmType.insert(dot->AlarmType());
    for (E_AlarmType type : _alarmType)
        alarms.GetAlarmElement(type).onChangeElement.add(this, &TopMenuGroupAlarm::UpdateInfo);
    _messages.Listen(eMESSAGE_CODE::UpdateItemNewMarkCategory, this, &TopMenuGroupAlarm::UpdateInfo);
    UpdateInfo();
}

void TopMenuGroupAlarm::UpdateInfo() {
    const AlarmController& alarms = GamePlayManager::Instance()->GameAlarmController();
    auto count = std::ranges::count_if(_alarmType, [&](E_AlarmType type) { return alarms.IsAlarm(type); });
    object().setShown(count > 0);
    if (_tfCount) _tfCount->setText(std::to_string(count));
}
