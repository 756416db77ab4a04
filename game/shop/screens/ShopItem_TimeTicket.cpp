#include "game/shop/screens/ShopItem_TimeTicket.h"

#include "engine/ui/CanvasGroup.h"
#include "game/data/tables/ShopData.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/time/TimeManager.h"
#include "game/shop/rows/ShopAds_HeartBoosting.h"
#include "game/shop/rows/Shop_Item.h"
#include "game/shop/screens/ShopItemBase.h"

COMPONENT(ShopItem_TimeTicket)

void ShopItem_TimeTicket::InfoUpdate() {
    ShopItemBase::InfoUpdate();
    const auto& item = static_cast<const Shop_Item&>(*_shopBase);
    const bool isBoost = item.shopData->category == ShopCategoryType::HeartBoosting;
    const int seconds = isBoost ? item.shopData->product_item_amount : item.ItemScale();
    amountText->showPlain(isBoost ? "+{0}" : "{0}", Phrase::time(seconds));
    get<CanvasGroup>()->setAlpha(isBoost && item.adsItem && !ShopAds_HeartBoosting::IsUnlocked() ? 0.5f : 1);
}
