#include "game/ui/effects/AlarmComponent.h"

#include "game/framework/alarm/AlarmController.h"
#include "game/framework/loop/GamePlayManager.h"

COMPONENT(AlarmComponent)

/// Whether the count of a type is the id of the event that has something new.
static bool tellsOfOneEvent(E_AlarmType type) {
    switch (type) {
    case E_AlarmType::EventMagicPot:
    case E_AlarmType::EventGameBoard:
    case E_AlarmType::EventMatchCard:
    case E_AlarmType::EventGachaPong:
    case E_AlarmType::EventBingo:
    case E_AlarmType::EventShootingStar:
    case E_AlarmType::EventLotteryBox:
    case E_AlarmType::EventMonopoly:
    case E_AlarmType::EventFactory: return true;
    default: return false;
    }
}

void AlarmComponent::Follow(E_AlarmType alarmType, int eventId) {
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
    object().setShown(alarm.IsActive() && (!tellsOfOneEvent(_alarmType) || alarm.Count() == conditionValue));
    if (_displayType == E_AlarmDisplayType::Active) {
        if (_objRedAlarm) _objRedAlarm->setShown(alarm.ActiveInfo == E_AlarmActiveInfo::Red);
        if (_objBlueAlarm) _objBlueAlarm->setShown(alarm.ActiveInfo == E_AlarmActiveInfo::Blue);
    } else if (_tfCount && !tellsOfOneEvent(_alarmType)) {
        _tfCount->setText(std::to_string(alarm.Count()));
    }
}
