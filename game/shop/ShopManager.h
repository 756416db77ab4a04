#pragma once

#include "game/data/Enumerations.h"
#include "game/framework/Singleton.h"

#include <memory>

class ShopBase;

ENUM(ItemShopTabType, Special, Traveler, Growth, Ruby, Item, Gacha)

/// All that is sold for money of any kind.
class ShopManager : public Pebblestone::SingletonMB<ShopManager> {
public:
    FIELDS(ShopManager)

    bool PackageUnlockCheck(int, int) const { return false; }
    std::shared_ptr<ShopBase> GetHeartBoostingAdsItem() const { return nullptr; }
    /// Whether the shop could open.
    bool OpenShopUI(ItemShopTabType, ShopCategoryType, E_UIType) { return false; }
    double GetRubyEventRemainTime() const { return -1; }
};
