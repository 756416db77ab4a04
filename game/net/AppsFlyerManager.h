#pragma once

#include "game/framework/Singleton.h"

/// Knows who invited the player, and makes links to invite others.
class AppsFlyerManager : public Pebblestone::Singleton<AppsFlyerManager> {
public:
    FIELDS(AppsFlyerManager)

    std::string invateUserID; ///< the `guid` of who has invited the player, "" for nobody

    void GenerateAppsFlyerLink() {}
    void TrackLoginEvent() {}
    void TrackCompleteRegistrationEvent() {}
};
