/*
 * Keeps a button over the base camp while the shop's heart boost item is active. Three messages
 * refresh a cached flag, and Execute reads that flag to show the button and move its follow
 * target, or to hide it and drop the target. A click opens the shop at the heart boosting
 * category.
 */
#include "game/economy/screens/BaseCampAdsBoostingUI.h"

#include "game/economy/BaseCampController.h"
#include "game/economy/world/BaseCampObject.h"
#include "game/shop/ShopManager.h"
#include "game/shop/rows/ShopBase_HeartBoosting.h"
#include "game/ui/Words.h"

COMPONENT(BaseCampAdsBoostingUI)

void BaseCampAdsBoostingUI::onStart() {
    _UpdateOffer();
    for (auto code : {eMESSAGE_CODE::HeartBoostingAdsActive, eMESSAGE_CODE::HeartBoostingAdsDeactive,
                      eMESSAGE_CODE::ShopItemChange})
        _messages.Listen(code, this, &BaseCampAdsBoostingUI::_UpdateOffer);
}

void BaseCampAdsBoostingUI::_UpdateOffer() {
    auto shop = ShopManager::Instance();
    auto item = shop ? shop->GetHeartBoostingAdsItem() : nullptr;
    _isOffered = item && item->IsActive();
}

void BaseCampAdsBoostingUI::Execute(float fElapsed) {
    // A null camp stands for no offer as well as for no camp object, so the single test below
    // covers both.
    Ref<BaseCampObject> camp = _isOffered ? BaseCampController::Instance()->BaseCamp : nullptr;
    boostBtn->setShown(bool(camp));
    if (!camp) return RemoveTarget();
    SetTargetPosition(camp->transform().position() + _positionOffset);
    WorldPositionFollow::Execute(fElapsed);
}

void BaseCampAdsBoostingUI::OnClick() {
    if (!isOnlineOrTell()) return;
    // The flag is only as fresh as the last message, so it is worked out anew here; if the offer
    // has ended meanwhile, the click does nothing.
    _UpdateOffer();
    if (!_isOffered) return;
    ShopManager::Instance()->OpenShopUI(ItemShopTabType::Item, ShopCategoryType::HeartBoosting, E_UIType::MenuUI);
}
