#pragma once

#include "engine/object/Callback.h"

#include <optional>
#include <string>
#include <vector>

/// The shop of the device, which takes real money. Subscriptions stand among its products; all others can be bought
/// again once their order is confirmed.
class PurchaseStore {
public:
    struct Product {
        std::string id, title, currency;
        std::string price; ///< as players read it
        double amount = 0;
    };
    /// Something paid. The store itself keeps it until it is confirmed, as the player may go on with another phone.
    struct Order {
        std::string id, productId;
        std::string island; ///< that asked for it, by its guid of 16 characters; "" when that isn't known
    };
    enum class Result { Paid, Failed, Deferred }; ///< deferred: somebody else, a parent, has yet to agree

    virtual ~PurchaseStore() = default;

    /// Finds those of the products that it sells; none when it can't be reached.
    virtual void findProducts(const std::vector<std::string>& ids,
                              engine::Callback<void(const std::vector<Product>&)> answered) = 0;
    /// At each start. What somebody else has yet to agree to is not paid, and not among them.
    virtual void findUnconfirmed(engine::Callback<void(const std::vector<Order>&)> answered) = 0;
    /// The products to which the player subscribes now; no list when the store can't be reached.
    virtual void findSubscriptions(engine::Callback<void(const std::optional<std::vector<std::string>>&)> answered) = 0;
    /// `island` stays with the order, whenever its answer comes. After Deferred the same callback may hear Paid, but
    /// never Failed, which would end the next purchase. After a restart `findUnconfirmed` brings what was paid.
    virtual void buy(const std::string& productId, const std::string& island,
                     engine::Callback<void(Result, const Order&)> answered) = 0;
    /// The player has what was paid for. Where that gets lost the order comes again, and so does this.
    virtual void confirm(const Order& order) = 0;
};
