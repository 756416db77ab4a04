#pragma once

#include "engine/object/Callback.h"

#include <memory>
#include <string>

/// What the player allows.
struct AdConsent {
    bool ads = false;      ///< to show any
    bool personal = false; ///< to choose them by what is known of the player
};

/// What an ad was worth to whoever pays for it.
struct AdImpression {
    int64_t valueMicros = 0;
    std::string currency, precision, network;
};

/// What happens to an ad on the screen.
struct AdEvents {
    engine::Callback<void()> opened, failed, closed;
    engine::Callback<void(const AdImpression&)> paid; ///< the player gets the reward with it, also before the ad closes
};

/// An ad that is ready. It is shown once, and stays on the screen when this is gone.
class LoadedAd {
public:
    virtual ~LoadedAd() = default;
    virtual bool canShow() const { return true; } ///< they grow old
    virtual void show(AdEvents events) = 0;
};

/// An ad along the upper edge of the screen. It is hidden until it is asked for, and goes with this.
class BannerView {
public:
    virtual ~BannerView() = default;
    virtual void load(engine::Callback<void()> loaded) = 0; ///< tells nothing when there is none
    virtual void show(bool shown) = 0;
};

enum class AdKind { Rewarded, FullScreen };
enum class ConsentState { Unknown, ToBeAsked, Settled };

/// Brings ads, and keeps what the player has said to them.
class AdNetwork {
public:
    virtual ~AdNetwork() = default;

    /// Whether the law wants the player to be asked. A test device counts as one that lies in Europe.
    virtual void updateConsent(bool isTestDevice, engine::Callback<void(ConsentState)> answered) = 0;
    virtual void askConsent(engine::Callback<void()> answered) = 0;
    virtual AdConsent consent() const = 0;
    /// The law wants that the player can change the answer.
    virtual bool mustOfferChange() const = 0;

    /// By which ads know the device. "" while it has not told, or when the player allows none.
    virtual std::string advertisingId() const { return ""; }

    virtual void start(engine::Callback<void()> started) = 0;
    /// All partners that bring ads are told what the player allows, and that no ad may make a sound.
    virtual void tellPartners(const AdConsent& consent) = 0;
    /// None when there is no ad to be had.
    virtual void load(AdKind kind, const std::string& unit,
                      engine::Callback<void(std::shared_ptr<LoadedAd>)> answered) = 0;
    virtual std::unique_ptr<BannerView> makeBanner(const std::string& unit) = 0;
};
