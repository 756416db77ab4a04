#pragma once

#include "game/data/Enumerations.h"
#include "game/lobby/hud/TopMenuInSideButton.h"

class AlarmData;

/// Steps out of its group while its alarm is on, so that no dot is folded away.
class TopMenuDynamicAlarmButton : public TopMenuInSideButton {
public:
    FIELDS(TopMenuDynamicAlarmButton, _alarmType, _priority)

    /// The callback hears whether it wants to be outside, whenever that changes.
    void Init(Callback<void(bool, TopMenuDynamicAlarmButton&)> onChangeAlarm);
    void UpdateInfo();

    int Priority() const { return _priority; } ///< the smaller comes first

    void Open() override;
    float Close() override { return _bOutSide ? 0 : TopMenuInSideButton::Close(); }

private:
    E_AlarmType _alarmType{};
    int _priority = 0;

    Ref<AlarmData> _alarmElement;
    Callback<void(bool, TopMenuDynamicAlarmButton&)> _onChangeAlarm;
    bool _bOutSide = false;
};
