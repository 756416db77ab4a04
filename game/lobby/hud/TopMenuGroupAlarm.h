#pragma once

#include "engine/ui/Text.h"
#include "game/data/Enumerations.h"
#include "game/framework/MessageListeners.h"

/// A dot that counts how many of the dots in a closed menu are on.
class TopMenuGroupAlarm : public Component {
public:
    FIELDS(TopMenuGroupAlarm, _menu, _tfCount)

    void UpdateInfo();

private:
    void onStart() override;

    Ref<Object> _menu;
    OptionalRef<Text> _tfCount;
    std::set<E_AlarmType> _alarmType;
    MessageListeners _messages;
};
