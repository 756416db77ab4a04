#pragma once

#include "engine/object/Hold.h"
#include "engine/template/Template.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/Singleton.h"
#include "game/platform/services/AdNetwork.h"

ENUM(AdResultType, SUCCESS_REWARD, FAIL_LOAD, FAIL_NETWORK, CANCEL)
struct AdResult {
    AdResultType resultType{};
};

class AdBannerSlot;
namespace Message {
struct ServerStateChange;
}

/// All ads of the game, and the player's consent to them.
class AdManager : public Pebblestone::Singleton<AdManager> {
public:
    FIELDS(AdManager, _adUnitIdentifier, _adUnitIdentifier_Banner, _adUnitIdentifier_FullScreen, testDummyTex, origin)
    using Result = Callback<void(const AdResult&)>;

    /// Called at each boot. Ads start once the player allows them; that may be never.
    void Init();
    bool Initialized() const { return _initialized; }
    bool IsStarting() const { return _start != Start::Over; }
    bool IsAskingConsent() const { return _start == Start::Asking; } ///< the player reads what there is to agree to
    /// Lets the player change the answer, where the law wants that.
    void RequestGDPRByOption();
    static std::string AdvertisingId(); ///< by which ads know the device, "" when the player allows none

    /// Features give their reward when they hear SUCCESS_REWARD. They hear nothing when the player closes the ad early,
    /// or while another one is shown.
    void ShowRewardedVideoAd(Result result);
    void ForgetResult() { _resultCallback = {}; } ///< whoever waits for it goes
    bool IsShowingAD() const { return _isShowingAD; }
    std::shared_ptr<LoadedAd> _GetReadyRewardAD() const; ///< none when none can be shown
    bool HasAvaliableAd() const { return _GetReadyRewardAD() != nullptr; }

    /// Shows an ad to a player who has long touched nothing.
    void ShowInterstitialAD();
    void ShowInterstitialAD_Dummy(); ///< the guides, for want of an ad

    /// Shows a banner. While none is loaded, pictures of the game itself roll by in its place.
    void ShowBannerAD();
    void HideBannerAD();
    void LoadBanner();
    const std::vector<Ref<AdBannerSlot>>& GetPreLoadDummyAd();
    bool isLoadBanner = false;

    // Set from afar
    bool isBannerOn = false; ///< one lies along the edge of the screen
    bool isInterstitialOn = false;
    int InterstitialOnTime = 60; ///< seconds without a touch

private:
    enum class Start { Waiting, Asking, Over }; ///< for the network, for the player
    void onPause(bool bPause) override;

    void RequestGDPR();
    void _OnConsentState(ConsentState state);
    void _OnConsentAnswered();
    void _StartMediation();
    void _OnStarted();
    void _ApplySetting();
    void _OnServerStateChange(const Message::ServerStateChange& message);

    int _RequestingCount() const { return _cachingCount - int(_readyRewardedAds.size()) - _requestedCount; }
    void _PrepareRewardedAD();
    void _LoadRewardedAD();
    void _OnRewardedLoaded(std::shared_ptr<LoadedAd> ad);
    Routine _LoadAgain();

    void _ShowReadyAd(std::shared_ptr<LoadedAd> ad);
    void _ShowReplaceAd();
    void _OnPaid(const AdImpression& impression);
    void _SendResult(AdResultType type);
    void _ResumeGame();
    Routine _ForgetResult();
    Routine _DelayedResume();

    void _Show(LoadedAd& ad, AdEvents events);
    Routine _FailUnlessOpened(Callback<void()> failed);

    void _LoadInterstitialAD();
    void _EndInterstitialAD();
    void _WatchIdleTime() const;

    void _BuildBannerAd();
    void _LoadBannerAD_Dummy();

    std::string _adUnitIdentifier = "rewarded", _adUnitIdentifier_Banner = "banner",
                _adUnitIdentifier_FullScreen = "full-screen"; ///< by which the network knows the places for ads

    std::vector<Asset<Template>> testDummyTex; ///< the pictures of the game
    Asset<Template> origin;                    ///< the AdBannerSlot that shows one

    Start _start = Start::Over;
    bool _initialized = false;

    std::vector<std::shared_ptr<LoadedAd>> _readyRewardedAds;
    int _cachingCount = 3, _requestedCount = 0, _retryCount = 0;

    Result _resultCallback;
    bool _isShowingAD = false;
    Hold _cover;      ///< while one opens, and until the player is back from it
    int _shownAd = 0; ///< counts them, because late news of an earlier one is none of the present one
    double _startAdTime = 0;
    Routine _delayedResume, _opening, _forgetting;

    std::shared_ptr<LoadedAd> interstitialAd;

    std::unique_ptr<BannerView> bannerView;
    std::vector<Ref<AdBannerSlot>> dummyBannerSlots;
    MessageListeners _messages;
};
