#pragma once

#include "game/shop/rows/Shop_Item.h"

#include <optional>

class ShopAdsItem;

/// A boost of hearts.
class ShopBase_HeartBoosting : public Shop_Item {
public:
    std::optional<int> boostingSeconds; ///< of the purchase under way, in place of the row's

    /// Shows the offer, which calls the next once the player has chosen.
    void BuyItem() override;
    void BuyComplete() override;
    /// The offer of the one for an ad, to whoever comes by another way than the shop.
    static void OfferAd();

protected:
    std::shared_ptr<ShopAdsItem> _CreateShopAdsItem() const override;
};
