#pragma once

#include "engine/fields/EnumType.h"
#include "game/Engine.h"

ENUM(E_AlarmActiveInfo, Red, Blue) // something to do; something new

/// How much waits for the player in one place, and of what kind it is.
class AlarmData {
public:
    Event<> onChangeElement;
    E_AlarmActiveInfo ActiveInfo = E_AlarmActiveInfo::Red;

    int Count() const { return _nCount; }
    bool IsActive() const { return _nCount > 0; }
    void UpdateCount(int count, E_AlarmActiveInfo info) {
        ActiveInfo = info, _nCount = count;
        onChangeElement();
    }

private:
    int _nCount = 0;
};
