#pragma once

#include "game/Engine.h"

/// Tells in the lobby what has been unlocked, and which packages are new.
class AlarmNoticeInfo : public Component {
public:
    FIELDS(AlarmNoticeInfo)

    /// The notices that wait for the player at the start.
    void ShowFirstOpenUI() {} // unbuilt
};
