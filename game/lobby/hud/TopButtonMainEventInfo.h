#pragma once

#include "game/Engine.h"

/// One of the lobby's two buttons that open an event.
class TopButtonMainEventInfo : public Component {
public:
    FIELDS(TopButtonMainEventInfo, eventID)

    int eventID = 0;
};
