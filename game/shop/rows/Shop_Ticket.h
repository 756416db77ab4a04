#pragma once

#include "game/shop/rows/Shop_Item.h"

/// The gold or the hearts of some time, at once. A ticket of any other kind is only used up.
class Shop_Ticket : public Shop_Item {
public:
    void BuyComplete() override;
};
