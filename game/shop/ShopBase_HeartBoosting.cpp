/*
 * Sells a heart boost that can be paid for with a ticket, an ad or money. BuyItem only opens the
 * offer, and the popup calls BuyComplete once the player has chosen. That is where payment is
 * taken, in the order ticket, ad, money, and the boost starts when one of them has worked.
 */
#include "game/shop/ShopBase_HeartBoosting.h"

#include "game/data/tables/ShopData.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/time/GameTimer.h"
#include "game/items/InventoryController.h"
#include "game/net/WASServerClient.h"
#include "game/rewards/Price.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/ShopParams.h"

using DefsValue::E_MoneyType;

bool ShopBase_HeartBoosting::IsActive() const { // unbuilt: the ad's part, which all items share
    auto ad = LocalUserInfo::Instance()->GetAdsItem(shopData->id);
    // coolTime is the moment when the pause ends, not its length. With an ad_cooltime of 600, a
    // boost taken at 1000 stores 1600: at 1500 the row still pauses, at 1600 it doesn't.
    bool isPausing = ad && ad->coolTime > GameTimer::Instance().CurrentTime();
    return WASServerClient::Instance().IsConnectNetwork() &&
           (!isPausing || InventoryController::Instance()->IsHaveItem(shopData->product_item_id));
}

void ShopBase_HeartBoosting::BuyItem() {
    if (!IsActive()) return;
    UIManager::Instance().Show(E_UIType::AdBoostingUI,
                               UI::UIParamShopHeartBoostingPopupData{
                                   .isFromShop = true,
                                   .priceType = shopData->price_type,
                                   .boostingTime = shopData->product_item_amount,
                                   .price = shopData->Price(),
                                   .itemId = shopData->product_item_id,
                                   .buyCompleteAction = [self = shared_from_this()] { self->BuyComplete(); }});
}

void ShopBase_HeartBoosting::BuyComplete() { // unbuilt: its logs
    LocalUserInfo& player = *LocalUserInfo::Instance();
    // A ticket that pays leaves the ad's pause and the player's money untouched.
    if (!pay(Price::ofItem(shopData->product_item_id, 1))) {
        if (shopData->price_type == E_MoneyType::Ads)
            player.SetAdsItem(shopData->id, GameTimer::Instance().CurrentTime() + shopData->ad_cooltime);
        else if (!pay({shopData->price_type, player.GetSaledRubyPrice(shopData->Price())}))
            return;
    }
    onBuyComplete();
    // A set boostingSeconds wins over the row: with 3600 there and 1800 in the row, the boost
    // lasts 3600.
    MoneyDataController::Instance()->HeartBoosting.StartBoosting(
        float(boostingSeconds.value_or(shopData->product_item_amount)));
    player.DoImmediatelyUpdateUserData();
    MessageSender::Instance().ShopPriceUpdate();
    MessageSender::Instance().ShopNotificationUpdate();
}
