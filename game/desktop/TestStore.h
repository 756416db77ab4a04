#pragma once

#include "game/platform/services/PurchaseStore.h"

/// Sells everything for money that isn't real, after a question. What was paid and not confirmed is still there after a
/// restart.
class TestStore : public PurchaseStore {
public:
    void findProducts(const std::vector<std::string>& ids,
                      engine::Callback<void(const std::vector<Product>&)> answered) override;
    void findUnconfirmed(engine::Callback<void(const std::vector<Order>&)> answered) override;
    /// Which subscriptions run: one lasts thirty days, and is not renewed.
    void findSubscriptions(engine::Callback<void(const std::optional<std::vector<std::string>>&)> answered) override;
    void buy(const std::string& productId, const std::string& island,
             engine::Callback<void(Result, const Order&)> answered) override;
    void confirm(const Order& order) override;
};
