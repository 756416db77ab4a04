/*
 * Works out how a row is paid for, and leaves the handing over of goods to derived classes.
 * Tickets come first, then an ad, then rubies, and PriceOf, IsActive and _Pay all follow that
 * order.
 */
#include "game/shop/rows/Shop_Item.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ItemData.h"
#include "game/data/tables/ShopData.h"
#include "game/items/InventoryController.h"
#include "game/net/WASServerClient.h"
#include "game/platform/LogManager.h"
#include "game/rewards/Price.h"
#include "game/shop/ShopBase.h"
#include "game/shop/rows/ShopAdsItem.h"
#include "game/state/LocalUserInfo.h"

int Shop_Item::ItemCount() const { return InventoryController::Instance()->GetItemCount(shopData->product_item_id); }

int Shop_Item::ItemScale() const {
    auto item = CSVDataManager::Instance().GetEtcData(shopData->product_item_id);
    return item ? item->value_scale : 0;
}

int Shop_Item::FullPriceOf(int count) const { return shopData->Price() * count; }

// At 30 rubies each, two cost 60 against 30, so several can be bought. An override that gives the
// same price for one and two turns this off, unless the player has tickets.
bool Shop_Item::IsSoldByTheHeap() const { return ItemCount() > 0 || (!adsItem && FullPriceOf(2) > FullPriceOf(1)); }

Price Shop_Item::PriceOf(int count) const {
    if (ItemCount() > 0) return Price::ofItem(shopData->product_item_id, count);
    if (adsItem) return {};
    // The sale is applied to the whole sum: three at 100 pass 300 to it, not 100 three times.
    return {DefsValue::E_MoneyType::Ruby, LocalUserInfo::Instance()->GetSaledRubyPrice(FullPriceOf(count))};
}

bool Shop_Item::IsActive() const {
    return ItemCount() > 0 ? WASServerClient::Instance().IsConnectNetwork() : _IsOnlineAndRested();
}

void Shop_Item::BuyItem() {
    if (IsActive()) _AskTheShop();
}

std::optional<ShopBase::PriceList> Shop_Item::_Pay(const char* rubyUse, const char* rubyToken) {
    const Price price = PriceOf(MultiCount);
    // An ad row without tickets takes no payment, but starts its cool time.
    if (adsItem && !price.takesItems()) {
        adsItem->UpdateCoolTime();
        return PriceList{{.priceType = E_GetItemPrice::Ad}};
    }
    if (!pay(price)) return std::nullopt;
    if (price.takesMoney()) {
        LogManager::OnAnalyticsLogEvent("Ruby_Use", rubyUse, price.amount.toInt());
        if (rubyToken) LogManager::SimpleEvent(rubyToken);
    }
    return price.logged();
}
