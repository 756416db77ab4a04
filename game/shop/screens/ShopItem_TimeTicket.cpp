/*
 * Shows what a time item brings as a length of time, written over whatever the base update put
 * there. Boost rows take theirs from boostSeconds with a plus sign, other rows from ItemScale().
 */
#include "game/shop/screens/ShopItem_TimeTicket.h"

#include "engine/ui/CanvasGroup.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/ShopData.h"
#include "game/framework/localization/LocalFont.h"
#include "game/shop/rows/ShopAds_HeartBoosting.h"
#include "game/shop/rows/Shop_Item.h"
#include "game/shop/screens/ShopItemBase.h"

#include <cmath>

COMPONENT(ShopItem_TimeTicket)

/// A ticket brings as much as an ad.
static int boostSeconds(const Shop_Item& item) {
    if (!item.adsItem || item.ItemCount() == 0) return item.shopData->product_item_amount;
    const CSVData::ConstantData& c = CSVDataManager::Instance().constantData();
    // Rounded up, so a rate of 1.5 on 45 seconds gives 67.5 and then 68.
    return int(std::ceil(c.adboosting_ad_rate * float(c.heart_boosting_duration_sec_by_ads)));
}

void ShopItem_TimeTicket::InfoUpdate() {
    ShopItemBase::InfoUpdate();
    const auto& item = static_cast<const Shop_Item&>(*_shopBase);
    const bool isBoost = item.shopData->category == ShopCategoryType::HeartBoosting;
    const int seconds = isBoost ? boostSeconds(item) : item.ItemScale();
    amountText->showPlain(isBoost ? "+{0}" : "{0}", Phrase::time(seconds));
    // Set on each update, so a boost faded while its ad was locked comes back to full once
    // unlocked.
    get<CanvasGroup>()->setAlpha(isBoost && item.adsItem && !ShopAds_HeartBoosting::IsUnlocked() ? 0.5f : 1);
}
