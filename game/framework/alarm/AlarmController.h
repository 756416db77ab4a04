#pragma once

#include "game/data/Enumerations.h"
#include "game/framework/alarm/AlarmData.h"

#include <map>

/// What waits for the player: features report it here, and red dots show it.
class AlarmController {
public:
    /// Makes all elements now; else each is made when it is first used.
    void Init() {
        for (int type = 0; type < int(E_AlarmType::_Max); type++) GetAlarmElement(E_AlarmType(type));
    }
    /// Forgets all counts and listeners.
    void Remove() { _dicAlarmElement.clear(); }

    void UpdateAlarm(E_AlarmType type, int count, E_AlarmActiveInfo info) {
        GetAlarmElement(type).UpdateCount(count, info);
    }
    void RemoveAlarm(E_AlarmType type) {
        if (_dicAlarmElement.contains(type)) UpdateAlarm(type, 0, E_AlarmActiveInfo::Red);
    }
    bool IsAlarm(E_AlarmType type) const {
        return _dicAlarmElement.contains(type) && _dicAlarmElement.at(type).IsActive();
    }
    AlarmData& GetAlarmElement(E_AlarmType type) { return _dicAlarmElement[type]; }

private:
    std::map<E_AlarmType, AlarmData> _dicAlarmElement;
};
