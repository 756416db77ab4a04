#pragma once

#include "engine/fields/Found.h"
#include "game/framework/Singleton.h"
#include "game/platform/services/PurchaseStore.h"

/// Sells for real money, through the shop of the device.
class InAppManager : public Pebblestone::Singleton<InAppManager> {
public:
    FIELDS(InAppManager)

    /// Asks what is sold, and for how much.
    void InitStore() {}
    /// None while the store is not ready, or does not sell it.
    Found<const PurchaseStore::Product> GetProductInfoByProductName(const std::string&) const { return nullptr; }
};
