/*
 * Grants a subscription's products once the store has completed it. The saved `isSubscribe` flag
 * is what stops BuyItem from asking for money again, and it is set before the completion is
 * announced.
 */
#include "game/shop/rows/ShopSubscribe.h"

#include "game/items/MailDataController.h"
#include "game/platform/AppsFlyerManager.h"
#include "game/shop/ShopManager.h"
#include "game/state/LocalUserInfo.h"

void ShopSubscribe::BuyItem() {
    if (_IsInApp() && !LocalUserInfo::Instance()->Shop.isSubscribe) _AskForMoney();
}

void ShopSubscribe::BuyComplete() {
    if (!_IsInApp()) return;
    LocalUserInfo& player = *LocalUserInfo::Instance();
    ShopManager::Instance()->BuyShopProductList(ShopProductList());
    player.Shop.isSubscribe = true;
    player.SaveShopData();
    MailDataController::Instance()->RequestMailInfo(true);
    _TellBought();
    _Completed();
    AppsFlyerManager::Instance().TrackSubscribeEvent();
}
