#pragma once

#include "game/framework/Singleton.h"

/// Ads that reward the player, and all others.
class AdManager : public Pebblestone::Singleton<AdManager> {
public:
    FIELDS(AdManager)

    void Init() {}
    bool Initialized() const { return true; }
    bool IsShowingAD() const { return false; }
    bool HasAvaliableAd() const { return true; }
    void ShowInterstitialAD() {}
    bool isBannerOn = false; ///< one lies along the edge of the screen
};
