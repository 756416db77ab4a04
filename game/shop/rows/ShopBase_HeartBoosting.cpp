/*
 * Offers a boost of hearts in a popup and starts it once it is paid for. BuyItem opens the popup
 * with the row's price and passes BuyComplete along as the step after the choice. OfferAd opens
 * the same popup for an ad, with neither a row nor that step.
 */
#include "game/shop/rows/ShopBase_HeartBoosting.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/ShopData.h"
#include "game/economy/MoneyDataController.h"
#include "game/rewards/Price.h"
#include "game/rewards/Rewards.h"
#include "game/shop/rows/ShopAdsItem.h"
#include "game/shop/rows/ShopAds_HeartBoosting.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/ShopParams.h"

// Puts the ad bound to the quest in place of the plain one, so that it is not offered before the
// boost is unlocked.
std::shared_ptr<ShopAdsItem> ShopBase_HeartBoosting::_CreateShopAdsItem() const {
    return std::make_shared<ShopAds_HeartBoosting>();
}

void ShopBase_HeartBoosting::BuyItem() {
    if (!IsActive()) return;
    UIManager::Instance().Show(
        E_UIType::AdBoostingUI,
        UI::UIParamShopHeartBoostingPopupData{.isFromShop = true,
                                              .priceType = shopData->price_type,
                                              .boostingTime = shopData->product_item_amount,
                                              .price = shopData->Price(),
                                              .itemId = shopData->product_item_id,
                                              .buyCompleteAction = {this, &ShopBase_HeartBoosting::BuyComplete}});
}

void ShopBase_HeartBoosting::OfferAd() {
    // Static, so there is no row to read the length from; it comes from the constants.
    const int seconds = CSVDataManager::Instance().constantData().heart_boosting_duration_sec_by_ads;
    UIManager::Instance().Show(
        E_UIType::AdBoostingUI,
        UI::UIParamShopHeartBoostingPopupData{.priceType = DefsValue::E_MoneyType::Ads,
                                              .boostingTime = seconds,
                                              .itemId = DefsValue::ConstantValue::HEART_BOOSTING_TICKET_ID});
}

void ShopBase_HeartBoosting::BuyComplete() {
    // The log gets this fixed amount, whatever the length of the boost.
    constexpr int loggedAmount = 10;
    auto paid = _Pay("HeartBoosting", DefsValue::LogToken::SHOP_HAPPYTIME_RUBY);
    // Without payment nothing is logged, started or completed.
    if (!paid) return;
    _Log(DefsFunc::CreateRewardInfo(DefsValue::E_RewardType::HeartBoosting, 0, loggedAmount), *paid);
    // A length set for this purchase goes before the row's: with 1200 set and 600 in the row, the
    // boost runs for 1200.
    MoneyDataController::Instance()->HeartBoosting.StartBoosting(
        float(boostingSeconds.value_or(shopData->product_item_amount)));
    _Completed();
}
