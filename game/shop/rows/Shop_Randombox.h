#pragma once

#include "game/shop/rows/Shop_Item.h"

#include <optional>

/// A box of things that are drawn.
class Shop_Randombox : public Shop_Item {
public:
    /// The rubies of a special box pay for any number of them.
    int FullPriceOf(int count) const override;
    void BuyComplete() override;

private:
    std::optional<PriceList> _PayFor(int boxTypeId);
};
