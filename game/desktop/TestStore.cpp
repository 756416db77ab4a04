/*
 * Acts as a shop without real payment: products come from the shop table, orders and the ends of
 * subscriptions are kept in the settings, and answers() tells each query and purchase whether it
 * goes well. buy() asks the player, notes the order and only then waits for the answer; a bad one
 * takes the order back. A paid order stays in the settings, where findUnconfirmed() finds it,
 * until confirm() removes it.
 */
#include "game/desktop/TestStore.h"

#include "engine/fields/Json.h"
#include "engine/math/Secure.h"
#include "engine/store/Store.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/ShopData.h"
#include "game/desktop/Answers.h"
#include "game/desktop/DeviceQuestion.h"
#include "game/framework/NumericalFormatter.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/time/GameTimer.h"

static constexpr const char* unconfirmed = "unconfirmedOrders"; ///< by their ids

// Whatever doesn't parse to an object reads as no orders, and the next pay() or forget() writes
// over it.
static Json savedOrders() {
    Json saved = Json::parseOrNone(settings().text(unconfirmed));
    return saved.type() == Json::Type::Object ? saved : Json::object();
}

static std::optional<PurchaseStore::Product> findProduct(const std::string& id) {
    auto row = CSVDataManager::Instance().GetShopDataByPriceId(id);
    if (!row) return std::nullopt;
    return PurchaseStore::Product{.id = id,
                                  .title = row->GetLocalName().text(),
                                  .currency = "KRW",
                                  .price =
                                      "₩" + Pebblestone::NumericalFormatter::Grouped(std::to_string(row->price_krw())),
                                  .amount = double(row->price_krw())};
}

void TestStore::findProducts(const std::vector<std::string>& ids,
                             Callback<void(const std::vector<Product>&)> answered) {
    // The ids are copied, as the answer may come after the caller has gone on. A bad answer gives
    // an empty list, and so do ids that the table lacks.
    answers().give(ServiceCall::products, [ids, answered](bool good) {
        std::vector<Product> found;
        for (const std::string& id : ids)
            if (auto product = good ? findProduct(id) : std::nullopt) found.push_back(*product);
        answered(found);
    });
}

void TestStore::findUnconfirmed(Callback<void(const std::vector<Order>&)> answered) {
    answers().give(ServiceCall::products, [answered](bool good) {
        const Json saved = good ? savedOrders() : Json::object();
        std::vector<Order> orders;
        for (auto& [id, order] : saved.members()) {
            const bool isOfEarlierVersion = order.type() == Json::Type::Text; // which noted the product alone
            orders.push_back({id, isOfEarlierVersion ? order.text() : order["product"].text(), order["island"].text()});
        }
        answered(orders);
    });
}

static std::string subscribedUntilKey(const std::string& productId) { return "subscribedUntil_" + productId; }

void TestStore::findSubscriptions(Callback<void(const std::optional<std::vector<std::string>>&)> answered) {
    answers().give(ServiceCall::products, [answered](bool good) {
        // No list is something else than an empty one: the first says that it isn't known what
        // runs, the second that nothing does.
        if (!good) return answered(std::nullopt);
        std::vector<std::string> running;
        for (auto* row : CSVDataManager::Instance().GetShopData(ShopCategoryType::Subscribe))
            if (double(settings().integer(subscribedUntilKey(row->price_id()))) > GameTimer::Instance().CurrentTime())
                running.push_back(row->price_id());
        answered(running);
    });
}

// The end is counted from now, not from an end noted before: 30 days replace whatever was left,
// and 0 days put the end at now, which findSubscriptions() no longer takes as running. The product
// must be in the table, which buy() has checked by then.
static void subscribe(const std::string& productId, int days) {
    if (CSVDataManager::Instance().GetShopDataByPriceId(productId)->category == ShopCategoryType::Subscribe)
        settings().set(subscribedUntilKey(productId),
                       int64_t(GameTimer::Instance().CurrentTime() + days * GameTimer::ONE_DAY));
}

// The id is made of 8 random bytes, so that two orders of the same product stay apart in the
// settings.
static PurchaseStore::Order pay(const std::string& productId, const std::string& island) {
    PurchaseStore::Order order{hexDigits(secureBytes(8)), productId, island};
    Json orders = savedOrders(), paid = Json::object();
    paid.set("product", productId);
    paid.set("island", island);
    orders.set(order.id, paid);
    settings().set(unconfirmed, orders.write());
    subscribe(productId, 30);
    return order;
}

// Reads the settings afresh and copies all but this order, so orders made in the meantime are
// kept, and an id that isn't there changes nothing.
static void forget(const PurchaseStore::Order& order) {
    const Json saved = savedOrders();
    Json left = Json::object();
    for (auto& [id, other] : saved.members())
        if (id != order.id) left.set(id, other);
    settings().set(unconfirmed, left.write());
}

void TestStore::buy(const std::string& productId, const std::string& island,
                    Callback<void(Result, const Order&)> answered) {
    auto product = findProduct(productId);
    if (!product) return answered(Result::Failed, {});
    auto decided = [productId, island, answered](bool wantsIt) {
        // A refusal, like an unknown product, is answered with an empty order, and nothing has
        // been noted yet.
        if (!wantsIt) return answered(Result::Failed, {});
        Order order = pay(productId, island); // so that it is found at the next start, when the answer gets lost
        answers().give(ServiceCall::purchase, [order, answered](bool good) {
            // The failed order is still handed over with its id, though it is no longer in the
            // settings.
            if (!good) {
                forget(order);
                subscribe(order.productId, 0);
            }
            answered(good ? Result::Paid : Result::Failed, order);
        });
    };
    const Localization& texts = Localization::Instance();
    DeviceQuestion::Ask({.icon = CSVDataManager::Instance().GetShopDataByPriceId(productId)->GetIcon(),
                         .title = product->title,
                         .desc = texts.GetLocalTextFormat("local_test_store_desc", {product->price}),
                         .yes = texts.GetLocalText("local_test_store_buy"),
                         .no = texts.GetLocalText("local_common_cancel")},
                        decided);
}

void TestStore::confirm(const Order& order) { forget(order); }
