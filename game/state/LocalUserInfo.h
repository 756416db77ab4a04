#pragma once

#include "game/framework/Singleton.h"

/// The player's whole saved state.
class LocalUserInfo : public Pebblestone::SingletonMB<LocalUserInfo> {
public:
    FIELDS(LocalUserInfo)

    bool isPushNoti() const { return true; }
    bool IsClearedTutorial(int) const { return false; }
    bool IsTempInvitedTraveler(int, int) const { return false; }
};
