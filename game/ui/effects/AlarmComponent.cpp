/*
 * Shows or hides a dot by listening to one alarm element at a time. Follow subscribes Refresh and
 * runs it at once, later changes of the element run it again, and onDestroy ends the subscription.
 */
#include "game/ui/effects/AlarmComponent.h"

#include "game/framework/alarm/AlarmController.h"
#include "game/framework/loop/GamePlayManager.h"

COMPONENT(AlarmComponent)

void AlarmComponent::Follow(E_AlarmType alarmType, int eventId) {
    // Must come before _alarmElement is replaced, or the old alarm would go on calling Refresh. It
    // also keeps a repeated Follow from subscribing twice.
    if (_alarmElement) _alarmElement->onChangeElement.remove(this, &AlarmComponent::Refresh);
    _alarmType = alarmType;
    conditionValue = eventId;
    _alarmElement = &GamePlayManager::Instance()->GameAlarmController().GetAlarmElement(_alarmType);
    _alarmElement->onChangeElement.add(this, &AlarmComponent::Refresh);
    Refresh();
}

void AlarmComponent::onDestroy() {
    if (_alarmElement) _alarmElement->onChangeElement.remove(this, &AlarmComponent::Refresh);
}

void AlarmComponent::Refresh() {
    const AlarmData& alarm = *_alarmElement;
    // With conditionValue 7 the dot is seen only while the count is 7, so the count then serves as
    // an event id. With 0 any active alarm will do.
    object().setShown(alarm.IsActive() && (conditionValue == 0 || alarm.Count() == conditionValue));
    if (_displayType == E_AlarmDisplayType::Active) {
        if (_objRedAlarm) _objRedAlarm->setShown(alarm.ActiveInfo == E_AlarmActiveInfo::Red);
        if (_objBlueAlarm) _objBlueAlarm->setShown(alarm.ActiveInfo == E_AlarmActiveInfo::Blue);
    } else if (_tfCount) {
        _tfCount->setText(std::to_string(alarm.Count()));
    }
}
