#pragma once

#include "game/shop/rows/ShopAdsItem.h"

/// The boost's ad, which is offered once the quests have told of it.
class ShopAds_HeartBoosting : public ShopAdsItem {
public:
    static bool IsUnlocked();

protected:
    bool _IsDue() const override { return IsUnlocked() && ShopAdsItem::_IsDue(); }
    void _Tell() const override;
};
