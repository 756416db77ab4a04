#pragma once

#include "game/platform/services/AdNetwork.h"

/// Advertises the game's own places, with postcards from there. Its consent form is made of the game's own screens: the
/// terms for a new player, then, where the law wants it, the question whether ads may be personal.
class HouseAds : public AdNetwork {
public:
    /// For played scripts that are about something else: ads may be personal.
    static void answerInAdvance();

    void updateConsent(bool isTestDevice, engine::Callback<void(ConsentState)> answered) override;
    void askConsent(engine::Callback<void()> answered) override;
    AdConsent consent() const override;
    bool mustOfferChange() const override { return mustAsk_; }
    void start(engine::Callback<void()> started) override;
    void tellPartners(const AdConsent& consent) override;
    void load(AdKind kind, const std::string& unit,
              engine::Callback<void(std::shared_ptr<LoadedAd>)> answered) override;
    std::unique_ptr<BannerView> makeBanner(const std::string& unit) override;

private:
    bool lacksAnswer() const;

    bool mustAsk_ = true;
};
