#pragma once

#include "engine/fields/Found.h"
#include "engine/object/Event.h"
#include "game/data/tables/Rows.h"

/// One thing that the shop sells.
class ShopBase {
public:
    virtual ~ShopBase() = default;
    /// Whether it can be offered now.
    virtual bool IsActive() const { return true; } // unbuilt
    virtual void BuyItem() {}                      // unbuilt
    /// What the store of the device asks for it; "0" while that doesn't know it.
    std::string StorePriceText() const;

    engine::Found<CSVData::ShopData> shopData;
    engine::Event<> onBuyComplete;
};
