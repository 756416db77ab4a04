#pragma once

#include "game/shop/ShopBase.h"

/// Tickets that stand in for ads.
class ShopAdsTicket : public ShopBase {
public:
    bool IsActive() const override { return _IsOnlineAndRested(); }
    void BuyItem() override;
    void BuyComplete() override;
};
