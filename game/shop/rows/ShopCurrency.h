#pragma once

#include "game/shop/ShopBase.h"

/// Rubies, for real money or an ad.
class ShopCurrency : public ShopBase {
public:
    bool IsActive() const override { return _IsOnlineAndRested(); }
    void BuyItem() override;
    void BuyComplete() override;
    static int BonusOf(const CSVData::ShopData& row); ///< of a first purchase, if this would be one
    /// The bonus that was shown when the player went to pay. Whoever has paid may come back before the server has said
    /// what is on today, or after that has ended.
    static void Promise(const CSVData::ShopData& row, int bonus);
    static int PromisedBonus(const CSVData::ShopData& row);

private:
    void _OnAdEnded(bool isWatched);
};
