/*
 * Keeps one piece of state between calls, whether the player must be asked for consent;
 * updateConsent sets it, and consent and mustOfferChange read it.
 */
#pragma once

#include "game/platform/services/AdNetwork.h"

/// Advertises the game's own places, with postcards from there.
class HouseAds : public AdNetwork {
public:
    void updateConsent(bool isTestDevice, engine::Callback<void(ConsentState)> answered) override;
    void askConsent(engine::Callback<void()> answered) override;
    AdConsent consent() const override;
    bool mustOfferChange() const override { return mustAsk_; }
    void start(const AdConsent& consent, engine::Callback<void()> started) override;
    void load(AdKind kind, const std::string& unit,
              engine::Callback<void(std::shared_ptr<LoadedAd>)> answered) override;
    void loadBanner(const std::string& unit, engine::Callback<void(bool)> answered) override;
    void showBanner(bool) override {}

private:
    // Starts as true, so until updateConsent has run, only a stored answer allows ads.
    bool mustAsk_ = true;
};
