#pragma once

#include "game/economy/production/BoostingHandler.h"

/// For a while travelers give more hearts, and sooner.
class HeartBoostingHandler : public BoostingHandler {
public:
    void StartBoosting(float seconds) override;

    // An ad takes nothing of it, however long it is.
    void ViewAd() { _leftBeforeAd = RemainBoostingTime(); }
    void CheckFocusViewAd();

private:
    double& _SavedEndTime() const override;
    void _Tell(bool isBoosting) const override;

    double _leftBeforeAd = 0;
};
