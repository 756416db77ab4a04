#pragma once

#include "game/shop/ShopBase.h"

#include <optional>

/// A boost of hearts. A ticket pays for it while the player has one.
class ShopBase_HeartBoosting : public ShopBase, public std::enable_shared_from_this<ShopBase_HeartBoosting> {
public:
    std::optional<int> boostingSeconds; ///< of the purchase under way, in place of the row's

    bool IsActive() const override;
    /// Shows the offer, which calls the next once the player has chosen.
    void BuyItem() override;
    void BuyComplete();
};
