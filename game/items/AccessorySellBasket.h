#pragma once

#include "engine/math/BigInteger.h"

#include <map>

/// The spare accessories that the player has picked to sell.
class AccessorySellBasket {
public:
    /// False when all spare copies are in it.
    bool AddSellItem(int nAccId);
    void RemoveSellItem(int nAccId);
    const engine::BigInteger& SellPrice() const { return _sellPrice; }
    int GetSellCount(int accId) const { return _dicSellHelper.contains(accId) ? _dicSellHelper.at(accId) : 0; }
    int GetSellCount() const { return int(_dicSellHelper.size()); } ///< of different ones

    /// Takes the copies, and pays for them.
    void SellAccItem();
    void CloseSellUI();

private:
    std::map<int, int> _dicSellHelper; ///< copies by id
    engine::BigInteger _sellPrice;
};
