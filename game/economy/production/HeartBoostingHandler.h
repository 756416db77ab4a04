#pragma once

#include "game/economy/production/BoostingHandler.h"

/// For a while travelers give more hearts, and sooner.
class HeartBoostingHandler : public BoostingHandler {
public:
    void StartBoosting(float seconds) override;

private:
    double& _SavedEndTime() const override;
    void _Tell(bool isBoosting) const override;
};
