#include "game/platform/AdManager.h"

#include "game/camera/TouchManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/definitions/LogToken.h"
#include "game/items/InventoryController.h"
#include "game/lobby/banners/AdBannerSlot.h"
#include "game/lobby/banners/DummyAdBannerUI.h"
#include "game/net/WASServerClient.h"
#include "game/platform/LogManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"
#include "game/ui/words/Holds.h"

// The ticket, the guide and the pictures that stand in for an ad.

namespace LogToken = DefsValue::LogToken;

void AdManager::ShowRewardedVideoAd(Result result) {
    constexpr int adSkipTicket = DefsValue::ConstantValue::AD_SKIP_TICKET_ID;
    if (_isShowingAD) return;
    _forgetting.stop();
    _resultCallback = std::move(result);
    auto inventory = InventoryController::Instance();
    if (inventory && inventory->IsHaveItem(adSkipTicket)) {
        LogManager::SimpleEvent(LogToken::USED_ADS_TICKET);
        inventory->RemoveItem(adSkipTicket, 1);
        return _SendResult(AdResultType::SUCCESS_REWARD);
    }
    if (!WASServerClient::Instance().IsConnectNetwork()) return _SendResult(AdResultType::FAIL_NETWORK);
    auto ready = _GetReadyRewardAD();
    ready ? _ShowReadyAd(ready) : _ShowReplaceAd();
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

void AdManager::ShowInterstitialAD() {
    if (!isInterstitialOn) return;
    // Whoever watches an ad touches nothing, and must not lose its reward to another.
    if (_isShowingAD || UIManager::Instance().IsOpen(E_UIType::GuidePopUpUI)) return _WatchIdleTime();
    if (!interstitialAd) return ShowInterstitialAD_Dummy();
    auto ended = [this] {
        _cover.release();
        _EndInterstitialAD();
    };
    _cover = showWaiting();
    _Show(*std::exchange(interstitialAd, nullptr), {.failed = {this, ended}, .closed = {this, ended}});
}

void AdManager::ShowInterstitialAD_Dummy() {
    UIManager::Instance().Show(
        E_UIType::GuidePopUpUI,
        UI::UIParamGuideData{.isList = true, .endCallBack = {this, &AdManager::_EndInterstitialAD}});
}

/// An ad may close when its world has ended. The next lobby begins the wait then.
void AdManager::_WatchIdleTime() const {
    if (UIManager::Instance().menuUI) TouchManager::Instance()->StartInterstitialCo(float(InterstitialOnTime));
}

/// The screen that shows them takes them along when it ends, so they may have to be made again.
void AdManager::_LoadBannerAD_Dummy() {
    std::erase(dummyBannerSlots, nullptr);
    for (size_t i = dummyBannerSlots.size(); i < testDummyTex.size(); i++) {
        auto& slot = origin->make<AdBannerSlot>(&object());
        slot.object().hide();
        slot.object().setName("BannerSlot_" + std::to_string(i));
        slot.SetBannerSlot(testDummyTex[i], {});
        dummyBannerSlots.push_back(&slot);
    }
}

const std::vector<Ref<AdBannerSlot>>& AdManager::GetPreLoadDummyAd() {
    _LoadBannerAD_Dummy();
    return dummyBannerSlots;
}

static Ref<DummyAdBannerUI> bannerDummyView() {
    return UIManager::Instance().GetUI<DummyAdBannerUI>(E_UIType::DummyAdBannerUI);
}

void AdManager::ShowBannerAD() {
    if (!isBannerOn) return HideBannerAD();
    if (isLoadBanner) return bannerView->show(true);
    if (!UIManager::Instance().IsOpen(E_UIType::DummyAdBannerUI)) UIManager::Instance().Show(E_UIType::DummyAdBannerUI);
    bannerDummyView()->ShowBanner();
}

void AdManager::HideBannerAD() {
    if (auto own = bannerDummyView()) own->HideBanner();
    if (bannerView) bannerView->show(false);
}
