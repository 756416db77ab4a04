#pragma once

#include "game/economy/production/BoostingHandler.h"

/// For a while travelers give more tokens, and sooner. An ad buys such a while, but only every so often.
class TokenBoostingHandler : public BoostingHandler {
public:
    void StartAdBoosting(float seconds); ///< for an ad that was watched
    void UpdatePlayMode(GamePlayMode mode) override;
    void Execute() override;

    bool IsAdBoosting() const { return _bViewAd; } ///< the next ad has to wait
    double AdsCoolEndTime() const { return _viewAdEndTime; }
    double RemainAdsCoolTime() const;
    /// Offers the ad in the lobby, or takes the offer back.
    void CheckQuickMenuAdd() const;

private:
    double& _SavedEndTime() const override;
    void _Tell(bool isBoosting) const override;

    bool _bViewAd = false;
    double _viewAdEndTime = 0;
};
