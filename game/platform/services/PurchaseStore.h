#pragma once

#include "engine/object/Callback.h"

#include <optional>
#include <string>
#include <vector>

/// The shop of the device, which takes real money.
class PurchaseStore {
public:
    struct Product {
        std::string id, title, currency;
        std::string price; ///< as players read it
        double amount = 0;
    };
    /// Something paid. It comes again at each start until it is confirmed.
    struct Order {
        std::string id, productId;
        std::string island; ///< that asked for it, by its guid; "" when an earlier version of the game did
    };
    enum class Result { Paid, Failed, Deferred }; ///< deferred: somebody else, a parent, has yet to agree

    virtual ~PurchaseStore() = default;

    /// Finds those of the products that it sells; none when it can't be reached.
    virtual void findProducts(const std::vector<std::string>& ids,
                              engine::Callback<void(const std::vector<Product>&)> answered) = 0;
    virtual void findUnconfirmed(engine::Callback<void(const std::vector<Order>&)> answered) = 0;
    /// The products to which the player subscribes now; no list when the store can't be reached.
    virtual void findSubscriptions(engine::Callback<void(const std::optional<std::vector<std::string>>&)> answered) = 0;
    /// `island` stays with the order, whenever its answer comes.
    virtual void buy(const std::string& productId, const std::string& island,
                     engine::Callback<void(Result, const Order&)> answered) = 0;
    /// The player has what was paid for.
    virtual void confirm(const Order& order) = 0;
};
