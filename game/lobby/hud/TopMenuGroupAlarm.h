#pragma once

#include "engine/ui/Text.h"
#include "game/data/Enumerations.h"
#include "game/framework/MessageListeners.h"

/// A dot that counts how many of several alarms are on.
class TopMenuGroupAlarm : public Component {
public:
    FIELDS(TopMenuGroupAlarm, _alarmType, _tfCount)

    void UpdateInfo();

private:
    void onStart() override;

    std::vector<E_AlarmType> _alarmType;
    OptionalRef<Text> _tfCount;
    MessageListeners _messages;
};
