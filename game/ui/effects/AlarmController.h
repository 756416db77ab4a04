#pragma once

#include "game/data/Enumerations.h"
#include "game/ui/effects/AlarmData.h"

#include <map>

/// What waits for the player: features report it here, and red dots show it.
class AlarmController {
public:
    void UpdateAlarm(E_AlarmType type, int count, E_AlarmActiveInfo info) {
        _dicAlarmElement[type].UpdateCount(count, info);
    }
    void RemoveAlarm(E_AlarmType type) { UpdateAlarm(type, 0, E_AlarmActiveInfo::Red); }
    bool IsAlarm(E_AlarmType type) { return _dicAlarmElement[type].IsActive(); }
    AlarmData& GetAlarmElement(E_AlarmType type) { return _dicAlarmElement[type]; }

private:
    std::map<E_AlarmType, AlarmData> _dicAlarmElement;
};
