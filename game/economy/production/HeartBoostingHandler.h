#pragma once

#include "game/economy/production/BoostingHandler.h"

/// For a while travelers give more hearts, and sooner.
class HeartBoostingHandler : public BoostingHandler {
public:
    void StartBoosting(float seconds) override;

    // The time of an ad that is watched during a boost is given back afterwards.
    void ViewAd();
    void CheckFocusViewAd();

private:
    double& _SavedEndTime() const override;
    void _Tell(bool isBoosting) const override;

    double _viewAdStartTime = 0; ///< 0 while none is watched
};
