#pragma once

#include "engine/ui/Text.h"
#include "game/data/Enumerations.h"
#include "game/framework/alarm/AlarmData.h"

/// A dot that tells how many things wait, or by its colour of which kind they are.
ENUM(E_AlarmDisplayType, Count, Active)

/// A dot that is seen while something of its type waits for the player: `alarm-dot` and `alarm-count` of the kit.
class AlarmComponent : public Component {
public:
    FIELDS(AlarmComponent, _alarmType, conditionValue, _displayType, _tfCount, _objRedAlarm, _objBlueAlarm)

    /// Follows another alarm, for a button that serves one event after another.
    void Follow(E_AlarmType alarmType, int eventId);
    E_AlarmType AlarmType() const { return _alarmType; }

protected:
    void onStart() override { Follow(_alarmType, conditionValue); }
    void onDestroy() override;

private:
    void Refresh();

    E_AlarmType _alarmType = E_AlarmType::BaseCamp;
    int conditionValue = 0; ///< the event whose dot it is, where a type tells of one event among many
    E_AlarmDisplayType _displayType = E_AlarmDisplayType::Count;
    OptionalRef<Text> _tfCount;
    OptionalRef<Object> _objRedAlarm, _objBlueAlarm;
    Ref<AlarmData> _alarmElement;
};
