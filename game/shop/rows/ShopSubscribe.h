#pragma once

#include "game/shop/rows/ShopPackage.h"

/// A package that lasts for as long as the store says.
class ShopSubscribe : public ShopPackage {
public:
    void BuyItem() override;
    void BuyComplete() override;
};
