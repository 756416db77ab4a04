/*
 * Fills the popup for a heart boost and completes it in one of several ways. OnOpenStart works out
 * the times and shows either the ad offer or the pay button, the latter for a ticket or a price
 * other than an ad. The click handlers lead to _Complete, which closes the popup and the shop and
 * then starts the purchase. _HasTicket and _IsAdPriced decide the path in each step.
 */
#include "game/economy/screens/AdBoostingUI.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/tables/ConstantData.h"
#include "game/economy/screens/BoostTime.h"
#include "game/items/InventoryController.h"
#include "game/platform/LogManager.h"
#include "game/rewards/Ads.h"
#include "game/rewards/Rewards.h"
#include "game/rewards/screens/PayButton.h"
#include "game/shop/ShopManager.h"
#include "game/shop/rows/ShopBase_HeartBoosting.h"
#include "game/shop/screens/ConnectPackageButton.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"

COMPONENT(AdBoostingUI)

void AdBoostingUI::OnOpenStart(const UI::UIParam& param) {
    constexpr int boostPackageId = 17;
    UIBase::OnOpenStart(param);
    heartBoostingData = *param.as<UI::UIParamShopHeartBoostingPopupData>();
    keep(hideQuestNotice());

    const CSVData::ConstantData& c = CSVDataManager::Instance().constantData();
    // A term cut to 0.5 is shown as ×2. The fraction is dropped, so 0.4 gives ×2 as well.
    speedTxt->showPlain("×{0}", int(1 / c.heart_boosting_base_reduce_product_term));
    amountTxt->showPlain("×{0}", c.heart_boosting_base_product_scale);
    autoTxt->showPlain("×{0}", c.heart_boosting_increase_auto_collecting_rate);

    float byAd = float(c.heart_boosting_duration_sec_by_ads), bought = float(heartBoostingData.boostingTime);
    // Only an ad-priced boost differs with and without the ad: 600 seconds at rates of 0.5 and 1
    // give 300 and 600. A bought one lasts equally long either way.
    _normalValue = _IsAdPriced() ? c.adboosting_normal_rate * byAd : bought;
    _adValue = _IsAdPriced() ? c.adboosting_ad_rate * byAd : bought;
    normalTimeTxt->showPhrase(boostTime(_normalValue));
    adTimeTxt->showPhrase(boostTime(_adValue));
    paidTimeTxt->showPhrase(boostTime(_adValue));

    bool isPaid = _HasTicket() || !_IsAdPriced();
    adOffer->setShown(!isPaid);
    paidOffer->setShown(isPaid);
    if (isPaid) buyBtn->show(_Price());
    // A ticket's amount is 1 and would nearly always differ from the price, so it must not count
    // as a sale.
    saleTag->setShown(isPaid && !_HasTicket() && _Price().amount != heartBoostingData.price);
    fullPriceTxt->showPlain("{0}", heartBoostingData.price);
    packageBtn->Init(PackageSubscribePathInType::Direct, boostPackageId);
}

bool AdBoostingUI::_HasTicket() const { return InventoryController::Instance()->IsHaveItem(heartBoostingData.itemId); }

Price AdBoostingUI::_Price() const {
    const auto& offer = heartBoostingData;
    // A ticket goes before the offer's own price. Of the other prices only rubies can be reduced.
    if (_HasTicket()) return Price::ofItem(offer.itemId, 1);
    bool isRuby = offer.priceType == DefsValue::E_MoneyType::Ruby;
    return {offer.priceType, isRuby ? LocalUserInfo::Instance()->GetSaledRubyPrice(offer.price) : offer.price};
}

void AdBoostingUI::_Leave() {
    Close();
    UIManager::Instance().Close(E_UIType::ShopUI);
}

/// The shop's item takes the price and starts the boost; that of an ad is told for how long.
void AdBoostingUI::_Complete(int seconds) {
    // Taken out before _Leave, so that it does not depend on the popup after it has closed.
    const Callback<void()> buy = heartBoostingData.buyCompleteAction;
    _Leave();
    if (!_IsAdPriced()) return buy();
    ShopBase_HeartBoosting& item = *ShopManager::Instance()->GetHeartBoostingAdsItem();
    // Holds the duration just for this one purchase; it is reset below, so that a later one does
    // not inherit it.
    item.boostingSeconds = seconds;
    buy ? buy() : item.BuyComplete();
    item.boostingSeconds.reset();
}

// Fractions are dropped here but rounded up after an ad: 90.5 seconds become 90 here and 91 there.
void AdBoostingUI::OnClickAdsBoostingNormal() { _Complete(int(_normalValue)); }

Routine AdBoostingUI::OnClickAdsBoosting() {
    if (!_IsAdPriced()) {
        if (canPayOrTell(_Price())) _Complete(heartBoostingData.boostingTime);
        co_return;
    }
    Hold busy = blockInput(); // another ad would outlast the popup, and bring nothing
    std::vector<DataObject::LogUseItemData> paid = _Price().logged();
    // With a ticket neither a connection nor an ad is needed. Without one, being offline or not
    // finishing the ad closes the popup and starts no boost.
    if (!_HasTicket()) {
        if (!isOnlineOrTell()) co_return _Leave();
        LogManager::SimpleEvent(DefsValue::LogToken::ADS_HEART_BOOSTING_TRY);
        if (!co_await watchAd()) co_return _Leave();
        LogManager::SimpleEvent(DefsValue::LogToken::ADS_HEART_BOOSTING_SUCCESS);
        // Replaces the price in the log, since an ad was given and not an item.
        paid = {{.priceType = E_GetItemPrice::Ad}};
    }
    InventoryController::Instance()->SendGetItemLog(
        E_GetItemRoute::AdsBoosting, DefsFunc::CreateRewardInfo(DefsValue::E_RewardType::HeartBoosting, 0, 3), paid,
        "0");
    _Complete(int(std::ceil(_adValue)));
}
