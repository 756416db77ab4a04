#pragma once

#include "game/shop/ShopBase.h"

/// Rubies, for real money or an ad.
class ShopCurrency : public ShopBase {
public:
    bool IsActive() const override { return _IsOnlineAndRested(); }
    void BuyItem() override;
    void BuyComplete() override;
    int Bonus() const; ///< of a first purchase, if this is one

private:
    std::string _PromiseKey() const;
    void _OnAdEnded(bool isWatched);
};
