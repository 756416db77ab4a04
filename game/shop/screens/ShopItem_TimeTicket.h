#pragma once

#include "game/shop/screens/ShopItemBase.h"

/// What is sold by the time: gold and hearts in jars, and the boost.
class ShopItem_TimeTicket : public ShopItemBase {
public:
    FIELDS(ShopItem_TimeTicket)
    void InfoUpdate() override;
};
