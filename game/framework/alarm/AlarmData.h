#pragma once

#include "engine/fields/EnumType.h"
#include "game/Engine.h"

ENUM(E_AlarmActiveInfo, Red, Blue) // something to do; something new

/// Something that may wait for the player.
class IAlarm : public Mortal {
public:
    /// Tells all listeners, also when nothing has changed.
    virtual void UpdateCount(int count, E_AlarmActiveInfo info) = 0;
    /// Forgets its listeners.
    virtual void Remove() = 0;
    virtual bool IsActive() const = 0;
};

/// How much waits for the player in one place, and of what kind it is.
class AlarmData : public IAlarm {
public:
    Event<> onChangeElement;
    E_AlarmActiveInfo ActiveInfo = E_AlarmActiveInfo::Red;

    virtual int Count() const { return _nCount; }
    void UpdateCount(int count, E_AlarmActiveInfo info) override {
        ActiveInfo = info, _nCount = count;
        onChangeElement();
    }
    void Remove() override { onChangeElement.removeAll(); }
    bool IsActive() const override { return Count() > 0; }

private:
    int _nCount = 0;
};
