#pragma once

#include "game/data/tables/Rows.h"
#include "game/shop/ShopBase.h"

/// Several things together, for real money alone.
class ShopPackage : public ShopBase {
public:
    bool CanBeBought() const; ///< the player has not had all that there are
    CSVData::Rows<CSVData::ShopProductData> ShopProductList() const;
    void BuyItem() override;
    void BuyComplete() override;

protected:
    /// Tells that it was bought. When the player has read that, it turns up in the world.
    void _TellBought() const;
};
