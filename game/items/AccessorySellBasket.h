#pragma once

#include "engine/math/BigInteger.h"

#include <algorithm>
#include <vector>

/// The spare accessories that the player has picked to sell.
class AccessorySellBasket {
public:
    /// False when all spare copies are in it.
    bool AddSellItem(int nAccId);
    void RemoveSellItem(int nAccId);
    engine::BigInteger SellPrice() const;
    std::vector<int> SellIds() const; ///< each once, in the order in which they came
    int GetSellCount(int accId) const { return int(std::ranges::count(_copies, accId)); }
    int GetSellCount() const { return int(SellIds().size()); }

    /// Takes the copies, and pays for them.
    void SellAccItem();
    void CloseSellUI() { _copies.clear(); }

private:
    std::vector<int> _copies; ///< the id of each
};
