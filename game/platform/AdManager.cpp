/*
 * Takes ads from consent through loading to the reward. Init asks for the state of consent, and
 * once ads are allowed the network starts and _OnStarted loads each kind. Rewarded ads wait in
 * _readyRewardedAds, and showing one asks for the next. While one is shown, _isShowingAD and
 * _cover hold the game back until _ResumeGame. The result goes out through _SendResult, which
 * empties _resultCallback, so one request is answered once at most.
 */
#include "game/platform/AdManager.h"

#include "engine/device/Device.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/tables/ConstantData.h"
#include "game/framework/loop/Main.h"
#include "game/framework/messages/SystemMessages.h"
#include "game/framework/sound/SoundManager.h"
#include "game/platform/AppsFlyerManager.h"
#include "game/platform/LogManager.h"
#include "game/platform/services/DeviceServices.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/words/Holds.h"

#include <algorithm>

COMPONENT(AdManager)

namespace LogToken = DefsValue::LogToken;

static AdNetwork& network() { return *deviceServices().ads; }

// Consent and start

void AdManager::Init() {
    // Ends earlier listening, so that a second Init does not add to it.
    _messages.StopListening();
    _messages.Listen(this, &AdManager::_OnServerStateChange);
    RequestGDPR();
}

// A live build has no test devices, and without Main there are none either.
static bool isTestDevice() {
    return Main::CheckInstance() && !Main::IsBuild(BuildType::Live) &&
           std::ranges::count(Main::Instance().GDPRList, device().id());
}

void AdManager::RequestGDPR() {
    _start = Start::Waiting;
    network().updateConsent(isTestDevice(), {this, &AdManager::_OnConsentState});
}

void AdManager::_OnConsentState(ConsentState state) {
    if (state == ConsentState::Settled) return _StartMediation();
    // Any state but these two ends the start without mediation.
    _start = state == ConsentState::ToBeAsked ? Start::Asking : Start::Over;
    if (IsAskingConsent()) network().askConsent({this, &AdManager::_OnConsentAnswered});
}

void AdManager::_OnConsentAnswered() {
    _start = Start::Over;
    // A refusal ends here: the terms are not set, and no ads are loaded.
    if (!network().consent().ads) return;
    LocalUserInfo::Instance()->setTerms(true);
    _StartMediation();
}

// Only passes the new choice on to the partners; mediation is not started again.
void AdManager::RequestGDPRByOption() {
    if (network().mustOfferChange()) network().askConsent({this, &AdManager::_ApplySetting});
}

std::string AdManager::AdvertisingId() { return network().advertisingId(); }

void AdManager::_StartMediation() {
    _start = Start::Waiting;
    LogManager::SimpleEvent(LogToken::ADS_INIT_START);
    network().start({this, &AdManager::_OnStarted});
}

void AdManager::_OnStarted() {
    // The partners hear of the consent before the first ad is requested.
    _ApplySetting();
    _PrepareRewardedAD();
    _BuildBannerAd();
    _LoadBannerAD_Dummy();
    _LoadInterstitialAD();
    _start = Start::Over;
    _initialized = true;
    LogManager::SimpleEvent(LogToken::ADS_INIT_DONE);
}

void AdManager::_ApplySetting() { network().tellPartners(network().consent()); }

void AdManager::_OnServerStateChange(const Message::ServerStateChange& message) {
    // Before the start is done there is nothing to make up for, as _OnStarted makes the first
    // requests itself.
    if (_initialized && message.bConnectNetwork) _PrepareRewardedAD();
}

// Rewarded ads wait until they are wanted

std::shared_ptr<LoadedAd> AdManager::_GetReadyRewardAD() const {
    // Ads that can no longer be shown are passed over here; _LoadRewardedAD removes them.
    auto ready = std::ranges::find_if(_readyRewardedAds, &LoadedAd::canShow);
    return ready == _readyRewardedAds.end() ? nullptr : *ready;
}

void AdManager::_PrepareRewardedAD() {
    // The need is counted once for the loop, and _LoadRewardedAD checks it again before each
    // request.
    for (int missing = _RequestingCount(); missing > 0; missing--) _LoadRewardedAD();
}

void AdManager::_LoadRewardedAD() {
    std::erase_if(_readyRewardedAds, [](auto& ad) { return !ad->canShow(); }); // or old ones would keep new ones out
    if (_RequestingCount() <= 0) return;
    _requestedCount++;
    network().load(AdKind::Rewarded, _adUnitIdentifier, {this, &AdManager::_OnRewardedLoaded});
}

void AdManager::_OnRewardedLoaded(std::shared_ptr<LoadedAd> ad) {
    // The request is answered either way, so a failed one must not go on counting as under way.
    _requestedCount--;
    if (ad) {
        _retryCount = 0;
        _readyRewardedAds.push_back(std::move(ad));
    } else {
        LogManager::SimpleEvent("Failed_Load_Ad");
        _LoadAgain();
    }
}

/// After 2, 4, 8 … 64 seconds.
Routine AdManager::_LoadAgain() {
    _retryCount++;
    // The count is shared by all rewarded loads: two that fail together wait 2 and 4 seconds. Only
    // the exponent is bounded, so a ninth failure still waits 64.
    co_await realSeconds(std::exp2(std::min(_retryCount, 6)));
    _LoadRewardedAD();
}

// Showing one

void AdManager::_ShowReadyAd(std::shared_ptr<LoadedAd> ad) {
    _isShowingAD = true;
    _startAdTime = clocks().real();
    _cover = showWaiting();
    if (auto sounds = SoundManager::Instance()) sounds->MuteAllSamples(true);
    // Leaves the list before the next load, which counts what is missing.
    std::erase(_readyRewardedAds, ad);
    _LoadRewardedAD();

    // Events keep the number of their ad. When ad 4 is shown, a late closing or payment of ad 3 no
    // longer matches and is dropped.
    int number = ++_shownAd;
    auto closed = [this, number] {
        if (number != _shownAd) return;
        _ResumeGame();
        _forgetting = _ForgetResult();
    };
    // Ends like a closing: no result is sent, and the callback is forgotten after a second.
    auto failed = [closed] {
        LogManager::SimpleEvent("Failed_Display_Ad");
        closed();
    };
    auto paid = [this, number](const AdImpression& impression) {
        if (number == _shownAd) _OnPaid(impression);
    };
    auto opened = [] { AppsFlyerManager::Instance().TrackAdClickEvent(); };
    _Show(*ad, {.opened = opened, .failed = {this, failed}, .closed = {this, closed}, .paid = {this, paid}});
}

/// An ad that never opens must not leave the screen covered.
void AdManager::_Show(LoadedAd& ad, AdEvents events) {
    // Rewarded and full-screen ads share this one wait, so a new ad ends that of the one before.
    _opening.stop();
    // Takes the callback before it is wrapped below. The wrapped one would stop _opening, the very
    // routine that calls it.
    _opening = _FailUnlessOpened(events.failed);
    for (Callback<void()>* event : {&events.opened, &events.failed, &events.closed})
        *event = {this, [this, tell = *event] {
                      _opening.stop();
                      tell();
                  }};
    ad.show(std::move(events));
}

Routine AdManager::_FailUnlessOpened(Callback<void()> failed) {
    // Counted in engine seconds, where the other waits here count real ones.
    co_await engineSeconds(longestWait);
    failed();
}

void AdManager::_OnPaid(const AdImpression& impression) {
    LogManager::ArrayEvent("paid_ad_impression", {{"valuemicros", std::to_string(impression.valueMicros)},
                                                  {"currency", impression.currency},
                                                  {"precision", impression.precision},
                                                  {"adunitid", _adUnitIdentifier},
                                                  {"network", impression.network}});
    AppsFlyerManager::Instance().TrackAdViewEvent();
    // The reward hangs on this event, not on the closing of the ad.
    _SendResult(AdResultType::SUCCESS_REWARD);
}

void AdManager::_SendResult(AdResultType type) {
    _ResumeGame();
    // Taken out before it is called, so the callback may ask for another ad without losing the new
    // request. If nobody waits any more, no points are added either.
    Result result = std::exchange(_resultCallback, {});
    if (!result) return;
    if (type == AdResultType::SUCCESS_REWARD)
        LocalUserInfo::Instance()->AddPoint(CSVDataManager::Instance().constantData().point_reward_added_point_by_ads);
    result({type});
}

void AdManager::_ResumeGame() {
    // Payment, closing and a return to the game may all come here, in any order; only the first
    // has an effect.
    if (!std::exchange(_isShowingAD, false)) return;
    _cover.release();
    if (auto sounds = SoundManager::Instance()) sounds->MuteAllSamples(false);
}

/// Word of the reward may come just after the ad has closed. Later, whoever waits for it must be let go.
Routine AdManager::_ForgetResult() {
    co_await realSeconds(1);
    _resultCallback = {};
}

/// Some ads lead out of the game, and are never heard of again. One that the player has only turned away from goes on,
/// and pays at its end.
void AdManager::onPause(bool bPause) {
    // Leaving again before the wait is over puts the decision off until the next return.
    _delayedResume.stop();
    if (!bPause) _delayedResume = _DelayedResume();
}

Routine AdManager::_DelayedResume() {
    constexpr double longEnough = 30;
    // Gives the ad's own events time to come first. After that, an ad begun 40 seconds ago pays,
    // while one begun 10 seconds ago only frees the game and keeps its callback for a later
    // payment.
    co_await realSeconds(2.5);
    if (!_isShowingAD) co_return;
    clocks().real() - _startAdTime >= longEnough ? _SendResult(AdResultType::SUCCESS_REWARD) : _ResumeGame();
}

// Over the full screen

void AdManager::_LoadInterstitialAD() {
    // The old ad goes at once. Until a new one arrives, ShowInterstitialAD finds none and opens
    // the guide instead.
    interstitialAd = nullptr;
    network().load(AdKind::FullScreen, _adUnitIdentifier_FullScreen,
                   {this, [this](std::shared_ptr<LoadedAd> ad) { interstitialAd = std::move(ad); }});
}

// Follows both a real ad and the guide, so a load that brought nothing is tried again after the
// guide.
void AdManager::_EndInterstitialAD() {
    _WatchIdleTime();
    if (_initialized) _LoadInterstitialAD();
}

// Along the edge

void AdManager::_BuildBannerAd() {
    bannerView = network().makeBanner(_adUnitIdentifier_Banner);
    LoadBanner();
}

void AdManager::LoadBanner() {
    // Stays false until the load reports back; meanwhile ShowBannerAD shows the dummy banner.
    isLoadBanner = false;
    if (bannerView) bannerView->load({this, [this] { isLoadBanner = bannerView != nullptr; }});
}
