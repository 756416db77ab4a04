#pragma once

#include "engine/fields/Found.h"
#include "engine/motion/Motion.h"
#include "game/framework/Singleton.h"
#include "game/platform/services/PurchaseStore.h"

/// Sells for real money, through the shop of the device. What was paid for is handed over once, even when the game ends
/// in between.
class InAppManager : public Pebblestone::Singleton<InAppManager> {
public:
    FIELDS(InAppManager)

    /// Asks what is sold and for how much, and takes up orders that were left open. Once it is known what is
    /// sold, only the latter. The store's list of purchases also settles the subscription.
    void InitStore();
    bool IsInitialized() const { return !_products.empty(); }
    /// Until the store has told whether the player still subscribes, or has been silent for a while.
    bool IsAskingForSubscriptions() const;
    /// None while the store is not ready, or does not sell it.
    Found<const PurchaseStore::Product> GetProductInfoByProductName(const std::string& productId) const;

    /// `completeAction` hands the goods over. A purchase takes the place of an earlier one that is still open.
    void BuyProduct(const std::string& productId, int shopId, Callback<void()> completeAction,
                    Callback<void()> failAction);
    static int GetMarketID() { return 5; } ///< by which the server knows this store

private:
    struct PurchaseObject {
        std::string productID;
        int shopId = 0;
        Callback<void()> completeAction, failAction;
        uint32_t _inapp_idx = 0; ///< by which the server knows it
    };

    void OnProductsFetched(const std::vector<PurchaseStore::Product>& products);
    void FetchPurchases();
    void OnSubscriptionsFetched(const std::optional<std::vector<std::string>>& productIds);
    static void ApplySubscribeLocalBenefit();
    Routine BuyPlatform(PurchaseStore::Product product);
    void _OnStoreAnswer(PurchaseStore::Result result, const PurchaseStore::Order& order);
    void _OnPaid(const PurchaseStore::Order& order);
    bool _Take(const PurchaseStore::Order& order, const PurchaseObject& purchase);
    Routine _Confirm(PurchaseStore::Order order, PurchaseObject purchase);
    void PurchaseFailed();
    void EndPurchase();

    std::vector<PurchaseStore::Product> _products;
    double _subscriptionsDue = 0;   ///< after that nobody waits for them
    PurchaseObject _purchaseObject; ///< without a product while there is none
    Motion _patience;
};
