#pragma once

#include "game/framework/Message.h"
#include "game/framework/Singleton.h"
#include "game/platform/services/AdNetwork.h"

ENUM(AdResultType, SUCCESS_REWARD, FAIL_LOAD, FAIL_NETWORK, CANCEL)
struct AdResult {
    AdResultType resultType{};
};

/// All ads of the game, and the player's consent to them.
class AdManager : public Pebblestone::Singleton<AdManager> {
public:
    FIELDS(AdManager, _adUnitIdentifier, _adUnitIdentifier_Banner, _adUnitIdentifier_FullScreen)
    using Result = Callback<void(const AdResult&)>;

    void Init();
    bool Initialized() const { return _initialized; }
    bool IsAskingConsent() const { return _isAskingConsent; } ///< the player reads what there is to agree to
    /// Lets the player change the answer, where the law wants that.
    void RequestGDPRByOption();

    /// Features give their reward when they hear SUCCESS_REWARD. They hear nothing when the player closes the ad early,
    /// or while another one is shown.
    void ShowRewardedVideoAd(Result result);
    bool IsShowingAD() const { return _isShowingAD; }
    bool HasAvaliableAd() const { return _GetReadyRewardAD() != _readyRewardedAds.end(); }

    /// For a player who has long touched nothing.
    void ShowInterstitialAD();

    void ShowBannerAD();
    void HideBannerAD();
    void LoadBanner();

    // Set from afar
    bool isBannerOn = false; ///< one lies along the edge of the screen
    bool isInterstitialOn = false;
    int InterstitialOnTime = 60; ///< seconds without a touch

private:
    using Ads = std::vector<std::shared_ptr<LoadedAd>>;
    void onPause(bool bPause) override;

    void RequestGDPR();
    void _StartMediation();
    void _OnServerStateChange(const IMessage& message);

    Ads::const_iterator _GetReadyRewardAD() const;
    int _RequestingCount() const { return _cachingCount - int(_readyRewardedAds.size()) - _requestedCount; }
    void _PrepareRewardedAD();
    void _LoadRewardedAD();
    Routine _LoadAgain();

    void _ShowReadyAd(Ads::const_iterator ready);
    void _ShowReplaceAd();
    void _OnPaid(const AdImpression& impression);
    void _SendResult(AdResultType type);
    void _ResumeGame();
    Routine _DelayedResume();

    void _LoadInterstitialAD();
    void _EndInterstitialAD();

    std::string _adUnitIdentifier = "rewarded", _adUnitIdentifier_Banner = "banner",
                _adUnitIdentifier_FullScreen = "full-screen"; ///< by which the network knows the places for ads

    bool _isStarting = false, _initialized = false, _isAskingConsent = false;

    Ads _readyRewardedAds;
    int _cachingCount = 3, _requestedCount = 0, _retryCount = 0;

    Result _resultCallback;
    bool _isShowingAD = false;
    int _shownAd = 0; ///< counts them, because late news of an earlier one is none of the present one
    double _startAdTime = 0;
    Routine _delayedResume;

    std::shared_ptr<LoadedAd> interstitialAd;
    bool isLoadBanner = false;
};
