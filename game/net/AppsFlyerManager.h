#pragma once

#include "game/framework/Singleton.h"

/// Knows who invited the player, and makes links to invite others.
class AppsFlyerManager : public Pebblestone::Singleton<AppsFlyerManager> {
public:
    FIELDS(AppsFlyerManager)

    void GenerateAppsFlyerLink() {}
    void TrackCompleteRegistrationEvent() {}
};
