#pragma once

#include "game/shop/ShopBase.h"

/// What diamonds are traded for: cookies in the category HappyMark, or else rainbow coins.
class ShopMileage : public ShopBase {
public:
    void BuyItem() override { _IsInApp() ? _AskForMoney() : _AskTheShop(); }
    void BuyComplete() override;
};
