#pragma once

#include "game/rewards/Price.h"
#include "game/shop/ShopBase.h"

#include <optional>

/// What a ticket pays for while the player has one, and else an ad or rubies.
class Shop_Item : public ShopBase {
public:
    int ItemCount() const; ///< of tickets
    int ItemScale() const; ///< what one is worth
    /// What so many cost as things stand: tickets, nothing where an ad pays, or rubies less a sale.
    Price PriceOf(int count) const;
    virtual int FullPriceOf(int count) const;
    /// Tickets buy several at once. An ad does not, nor do rubies where the price does not grow with the number.
    bool IsSoldByTheHeap() const;

    bool IsActive() const override;
    void BuyItem() override;

protected:
    /// Pays for `MultiCount`; none when the player has too little. The two names tell the makers where rubies went.
    std::optional<PriceList> _Pay(const char* rubyUse, const char* rubyToken);
};
