/*
 * Presents the subscription with either the subscribe or the cancel button, chosen once at
 * opening. Subscribing sends the stored action through a shop ping. A later price update is the
 * cue to check whether the subscription has begun, and then to leave the shop.
 */
#include "game/shop/offers/SubscribePopupUI.h"

#include "engine/device/Device.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/ShopData.h"
#include "game/framework/localization/LocalFont.h"
#include "game/shop/offers/OfferStage.h"
#include "game/shop/offers/ProductList.h"
#include "game/shop/screens/ShopPing.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIBase.h"
#include "game/ui/UIParam.h"
#include "game/ui/Words.h"
#include "game/ui/params/ShopParams.h"

COMPONENT(SubscribePopupUI)

void SubscribePopupUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    keep(hideLobby());
    Listen(eMESSAGE_CODE::ShopPriceUpdate, &SubscribePopupUI::_OnPurchase);
    _subscribeData = *param.as<UI::UIParamShopSubscribeData>();
    const bool isSubscribed = LocalUserInfo::Instance()->Shop.isSubscribe;
    subscribeBtn->setShown(!isSubscribed);
    cancelBtn->setShown(isSubscribed);
    priceText->showPlain(_subscribeData.priceText);
    stage->show(*_subscribeData.shopData);
    products->show(CSVDataManager::Instance().GetShopProductList(_subscribeData.shopData->ProductGroupId()));
}

/// The captain is about to arrive.
void SubscribePopupUI::_OnPurchase() {
    // The subscribe button still shows only if there was no subscription at opening, so this
    // catches the change. A mere price update, or a player who had already subscribed, stays in
    // the window.
    if (subscribeBtn->shown() && LocalUserInfo::Instance()->Shop.isSubscribe) leaveShop();
}

void SubscribePopupUI::OnClickBtnSubscribe() { afterShopPing(*this, _subscribeData.buyAction); }

void SubscribePopupUI::OnClickLink(int link) {
    // These are text keys, so that each language can have its own address. The links pass an
    // index, which makes the order binding.
    static constexpr std::array addresses{
        "local_shop_subscribe_store_guide_aos_url", "local_shop_subscribe_terms_of_service_aos_url",
        "local_shop_subscribe_terms_of_use_aos_url", "local_shop_subscribe_privacy_policy_aos_url",
        "local_shop_subscribe_manage_url"};
    // Valid links are 0 to 4. Any other throws, and so does -1, which becomes a huge size_t.
    device().open(localText(addresses.at(size_t(link))));
}
