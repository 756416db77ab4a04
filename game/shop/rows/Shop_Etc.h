#pragma once

#include "game/shop/ShopBase.h"

/// What other screens sell through the store: the costume box and the calendar's pass.
class Shop_Etc : public ShopBase {
public:
    void BuyItem() override;
    void BuyComplete() override;
};
