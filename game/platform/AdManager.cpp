#include "game/platform/AdManager.h"

#include "engine/device/Device.h"
#include "game/camera/TouchManager.h"
#include "game/data/CSVDataManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/tables/ConstantData.h"
#include "game/framework/MessageManager.h"
#include "game/framework/messages/SystemMessages.h"
#include "game/framework/sound/SoundManager.h"
#include "game/items/InventoryController.h"
#include "game/lobby/DummyAdBannerUI.h"
#include "game/net/WASServerClient.h"
#include "game/platform/AppsFlyerManager.h"
#include "game/platform/LogManager.h"
#include "game/platform/services/DeviceServices.h"
#include "game/shell/Main.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"

#include <algorithm>

COMPONENT(AdManager)

namespace LogToken = DefsValue::LogToken;

static AdNetwork& network() { return *deviceServices().ads; }

// Consent and start

/// Called at each boot.
void AdManager::Init() {
    MessageManager::Instance().AddMessageEvent(eMESSAGE_CODE::ServerStateChange, this,
                                               &AdManager::_OnServerStateChange);
    if (!_isStarting) RequestGDPR();
}

static bool isTestDevice() {
    const Main& main = Main::Instance();
    return main.buildType != BuildType::Live && std::ranges::count(main.GDPRList, device().id());
}

void AdManager::RequestGDPR() {
    auto answered = [this] {
        _isAskingConsent = false;
        if (network().consent().ads) _StartMediation();
    };
    network().updateConsent(isTestDevice(), {this, [this, answered](ConsentState state) {
                                                 if (state == ConsentState::Settled) answered();
                                                 if (state != ConsentState::ToBeAsked) return;
                                                 _isAskingConsent = true;
                                                 network().askConsent({this, answered});
                                             }});
}

void AdManager::RequestGDPRByOption() {
    if (network().mustOfferChange()) network().askConsent({this, &AdManager::_StartMediation});
}

/// Started again, the network learns of another answer.
void AdManager::_StartMediation() {
    _isStarting = true;
    LogManager::SimpleEvent(LogToken::ADS_INIT_START);
    network().start(network().consent(), {this, [this] {
                                              if (std::exchange(_initialized, true)) return;
                                              _PrepareRewardedAD();
                                              LoadBanner();
                                              _LoadInterstitialAD();
                                              LogManager::SimpleEvent(LogToken::ADS_INIT_DONE);
                                          }});
}

void AdManager::_OnServerStateChange(const IMessage& message) {
    if (_initialized && static_cast<const Message::ServerStateChange&>(message).bConnectNetwork) _PrepareRewardedAD();
}

// Rewarded ads wait until they are wanted

AdManager::Ads::const_iterator AdManager::_GetReadyRewardAD() const {
    return std::ranges::find_if(_readyRewardedAds, &LoadedAd::canShow);
}

void AdManager::_PrepareRewardedAD() {
    for (int missing = _RequestingCount(); missing > 0; missing--) _LoadRewardedAD();
}

void AdManager::_LoadRewardedAD() {
    if (_RequestingCount() <= 0) return;
    _requestedCount++;
    network().load(AdKind::Rewarded, _adUnitIdentifier, {this, [this](std::shared_ptr<LoadedAd> ad) {
                                                             _requestedCount--;
                                                             if (!ad) {
                                                                 LogManager::SimpleEvent("Failed_Load_Ad");
                                                                 _LoadAgain();
                                                                 return;
                                                             }
                                                             _retryCount = 0;
                                                             _readyRewardedAds.push_back(std::move(ad));
                                                         }});
}

/// After 2, 4, 8 … 64 seconds.
Routine AdManager::_LoadAgain() {
    _retryCount++;
    co_await realSeconds(std::exp2(std::min(_retryCount, 6)));
    _LoadRewardedAD();
}

// Showing one

void AdManager::ShowRewardedVideoAd(Result result) {
    constexpr int adSkipTicket = DefsValue::ConstantValue::AD_SKIP_TICKET_ID;
    if (_isShowingAD) return;
    _resultCallback = std::move(result);
    auto inventory = InventoryController::Instance();
    if (inventory && inventory->IsHaveItem(adSkipTicket)) {
        LogManager::SimpleEvent(LogToken::USED_ADS_TICKET);
        inventory->RemoveItem(adSkipTicket, 1);
        return _SendResult(AdResultType::SUCCESS_REWARD);
    }
    if (!WASServerClient::Instance().IsConnectNetwork()) return _SendResult(AdResultType::FAIL_NETWORK);
    auto ready = _GetReadyRewardAD();
    ready == _readyRewardedAds.end() ? _ShowReplaceAd() : _ShowReadyAd(ready);
}

void AdManager::_ShowReadyAd(Ads::const_iterator ready) {
    _isShowingAD = true;
    _startAdTime = clocks().real();
    UIManager::Instance().ShowLoadingIndicator(true);
    if (auto sounds = SoundManager::Instance()) sounds->MuteAllSamples(true);

    std::shared_ptr<LoadedAd> ad = *ready;
    _readyRewardedAds.erase(ready);
    _LoadRewardedAD();
    int number = ++_shownAd;
    auto whileShown = [this, number](auto handle) {
        return Callback<void()>(this, [this, number, handle] {
            if (number == _shownAd) handle(*this);
        });
    };
    ad->show({.opened = [] { AppsFlyerManager::Instance().TrackAdClickEvent(); },
              .failed = whileShown([](AdManager& ads) {
                  LogManager::SimpleEvent("Failed_Display_Ad");
                  ads._ResumeGame();
              }),
              .closed = whileShown([](AdManager& ads) { ads._ResumeGame(); }),
              .paid = {this, [this, number](const AdImpression& impression) {
                           if (number == _shownAd) _OnPaid(impression);
                       }}});
}

void AdManager::_OnPaid(const AdImpression& impression) {
    LogManager::ArrayEvent("paid_ad_impression", {{"valuemicros", std::to_string(impression.valueMicros)},
                                                  {"currency", impression.currency},
                                                  {"precision", impression.precision},
                                                  {"adunitid", _adUnitIdentifier},
                                                  {"network", impression.network}});
    AppsFlyerManager::Instance().TrackAdViewEvent();
    _SendResult(AdResultType::SUCCESS_REWARD);
}

/// There is none: the player reads in the guide for as long, and has the reward for that.
void AdManager::_ShowReplaceAd() {
    LogManager::SimpleEvent(LogToken::ADS_GUIDE_TRY);
    if (_initialized) _LoadRewardedAD();
    auto read = [this] {
        _SendResult(AdResultType::SUCCESS_REWARD);
        LogManager::SimpleEvent(LogToken::ADS_GUIDE_SUCCESS);
    };
    UIManager::Instance().Show(E_UIType::GuidePopUpUI, UI::UIParamGuideData{.isAd = true, .endCallBack = {this, read}});
}

void AdManager::_SendResult(AdResultType type) {
    _ResumeGame();
    Result result = std::exchange(_resultCallback, {});
    if (!result) return;
    if (type == AdResultType::SUCCESS_REWARD)
        LocalUserInfo::Instance()->AddPoint(CSVDataManager::Instance().constantData().point_reward_added_point_by_ads);
    result({type});
}

void AdManager::_ResumeGame() {
    if (!std::exchange(_isShowingAD, false)) return;
    UIManager::Instance().ShowLoadingIndicator(false);
    if (auto sounds = SoundManager::Instance()) sounds->MuteAllSamples(false);
}

/// Some ads lead out of the game, and are never heard of again.
void AdManager::onPause(bool bPause) {
    _delayedResume.stop();
    if (!bPause) _delayedResume = _DelayedResume();
}

Routine AdManager::_DelayedResume() {
    constexpr double longEnough = 30;
    co_await realSeconds(2.5);
    if (!_isShowingAD) co_return;
    clocks().real() - _startAdTime >= longEnough ? _SendResult(AdResultType::SUCCESS_REWARD) : _ResumeGame();
}

// Over the full screen

void AdManager::_LoadInterstitialAD() {
    interstitialAd = nullptr;
    network().load(AdKind::FullScreen, _adUnitIdentifier_FullScreen,
                   {this, [this](std::shared_ptr<LoadedAd> ad) { interstitialAd = std::move(ad); }});
}

void AdManager::ShowInterstitialAD() {
    if (!isInterstitialOn) return;
    auto ended = [this] {
        UIManager::Instance().ShowLoadingIndicator(false);
        _EndInterstitialAD();
    };
    if (interstitialAd) {
        UIManager::Instance().ShowLoadingIndicator(true);
        return interstitialAd->show({.failed = {this, ended}, .closed = {this, ended}});
    }
    UIManager::Instance().Show(
        E_UIType::GuidePopUpUI,
        UI::UIParamGuideData{.isList = true, .endCallBack = {this, &AdManager::_EndInterstitialAD}});
}

void AdManager::_EndInterstitialAD() {
    if (auto touches = TouchManager::Instance()) touches->StartInterstitialCo(float(InterstitialOnTime));
    _LoadInterstitialAD();
}

// Along the edge

void AdManager::LoadBanner() {
    isLoadBanner = false;
    network().loadBanner(_adUnitIdentifier_Banner, {this, [this](bool isLoaded) { isLoadBanner = isLoaded; }});
}

/// The lobby has pictures of its own for as long as there is none.
void AdManager::ShowBannerAD() {
    if (!isBannerOn) return HideBannerAD();
    if (isLoadBanner) return network().showBanner(true);
    if (auto ownBanner = UIManager::Instance().GetUI<DummyAdBannerUI>(E_UIType::DummyAdBannerUI))
        ownBanner->ShowBanner();
    else
        UIManager::Instance().Show(E_UIType::DummyAdBannerUI);
}

void AdManager::HideBannerAD() {
    if (auto ownBanner = UIManager::Instance().GetUI<DummyAdBannerUI>(E_UIType::DummyAdBannerUI))
        ownBanner->HideBanner();
    network().showBanner(false);
}
