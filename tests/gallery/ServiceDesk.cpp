/*
 * Passes the buttons on to the ad, shop and sign-in services and writes the answers to ads and
 * purchases into heardTxt. Apart from that, onFrame watches for play to begin and then prepares
 * the store and the interstitials.
 */
#include "tests/gallery/ServiceDesk.h"

#include "game/camera/TouchManager.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/ShopData.h"
#include "game/economy/MoneyDataController.h"
#include "game/platform/AdManager.h"
#include "game/platform/PlatformManager.h"
#include "game/shop/InAppManager.h"

COMPONENT(ServiceDesk)

void ServiceDesk::watchAd() {
    // Written before asking, so that an answer that comes at once is not overwritten.
    heardTxt->setText("an ad");
    AdManager::Instance().ShowRewardedVideoAd(
        {this, [this](const AdResult& result) { heardTxt->setText(enumName(result.resultType)); }});
}

void ServiceDesk::idle() {
    AdManager::Instance().isInterstitialOn = true;
    AdManager::Instance().ShowInterstitialAD();
}

void ServiceDesk::banner() {
    _isBannerShown = !_isBannerShown;
    _isBannerShown ? AdManager::Instance().ShowBannerAD() : AdManager::Instance().HideBannerAD();
}

void ServiceDesk::consent() { AdManager::Instance().RequestGDPRByOption(); }

void ServiceDesk::buy() {
    auto row = CSVDataManager::Instance().GetShopData(3);
    // Copies the amount now, so the payment can be granted later without the row.
    auto grant = [this, rubies = row->product_item_amount] {
        MoneyDataController::Instance()->AddInappRuby(rubies, true);
        heardTxt->setText("paid");
    };
    heardTxt->setText("rubies");
    InAppManager::Instance().BuyProduct(row->price_id(), row->id, {this, grant},
                                        {this, [this] { heardTxt->setText("not paid"); }});
}

/// What the lobby and the tutorial do when play begins.
void ServiceDesk::onFrame() {
    auto game = GamePlayManager::Instance();
    // Stores the new state and yields the old one, so the rest runs only in the frame where play
    // begins: for no, yes, yes it runs at the second. Without a manager the game counts as not
    // played.
    bool wasPlayed = std::exchange(_isPlayed, game && game->IsGamePlay());
    if (wasPlayed || !_isPlayed) return;
    InAppManager::Instance().InitStore();
    TouchManager::Instance()->StartInterstitialCo(float(AdManager::Instance().InterstitialOnTime));
}

void ServiceDesk::signIn() { PlatformManager::Instance().OnClickLoginGPGS(); }
void ServiceDesk::signOut() { PlatformManager::Instance().OnClickLogOutGPGS(); }
