/*
 * Plays a purchase store in which nothing is charged. Products come from the shop table, and a
 * popup takes the place of the payment sheet. A paid order is written to the settings and stays
 * there until confirm removes it, so findUnconfirmed can still report one whose goods were not
 * handed over.
 */
#include "game/platform/desktop/TestStore.h"

#include "engine/fields/Json.h"
#include "engine/math/Secure.h"
#include "engine/store/Store.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/ShopData.h"
#include "game/framework/NumericalFormatter.h"
#include "game/framework/localization/Localization.h"
#include "game/platform/desktop/Answers.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/CommonParams.h"

static constexpr const char* unconfirmed = "unconfirmedOrders"; ///< products by order

// Text that is missing, broken or not an object counts as no orders, so callers can always read
// members and add to it.
static Json savedOrders() {
    Json saved = Json::parseOrNone(settings().text(unconfirmed));
    return saved.type() == Json::Type::Object ? saved : Json::object();
}

// The price is given twice from the same row, as text to show and as a number to reckon with.
static std::optional<PurchaseStore::Product> findProduct(const std::string& id) {
    auto row = CSVDataManager::Instance().GetShopDataByPriceId(id);
    if (!row) return std::nullopt;
    return PurchaseStore::Product{.id = id,
                                  .title = row->GetLocalName(),
                                  .currency = "KRW",
                                  .price =
                                      "₩" + Pebblestone::NumericalFormatter::Grouped(std::to_string(row->price_krw())),
                                  .amount = double(row->price_krw())};
}

void TestStore::findProducts(const std::vector<std::string>& ids,
                             Callback<void(const std::vector<Product>&)> answered) {
    answers().give(ServiceCall::products, [ids, answered](bool good) {
        std::vector<Product> found;
        // Ids that the table lacks are left out. If the call fails, the list is empty, so the
        // caller can't tell the two apart.
        for (const std::string& id : ids)
            if (auto product = good ? findProduct(id) : std::nullopt) found.push_back(*product);
        answered(found);
    });
}

void TestStore::findUnconfirmed(Callback<void(const std::vector<Order>&)> answered) {
    answers().give(ServiceCall::products, [answered](bool good) {
        const Json saved = good ? savedOrders() : Json::object();
        std::vector<Order> orders;
        for (auto& [id, product] : saved.members()) orders.push_back({id, product.text()});
        answered(orders);
    });
}

static PurchaseStore::Order pay(const std::string& productId) {
    // Random bytes make the id, so two purchases of one product remain separate orders.
    PurchaseStore::Order order{hexDigits(secureBytes(8)), productId};
    Json orders = savedOrders();
    orders.set(order.id, productId);
    // Stored before the buyer's callback hears of it; a game that ends in between still finds the
    // order later.
    settings().set(unconfirmed, orders.write());
    return order;
}

void TestStore::buy(const std::string& productId, Callback<void(Result, const Order&)> answered) {
    auto product = findProduct(productId);
    // An unknown product fails at once, without a popup.
    if (!product) return answered(Result::Failed, {});
    // Runs when the player agrees. The order is made only if the service then succeeds; a
    // cancelled popup and a failed call both report Failed with an empty order.
    auto paid = [productId, answered] {
        answers().give(ServiceCall::purchase, [productId, answered](bool good) {
            good ? answered(Result::Paid, pay(productId)) : answered(Result::Failed, {});
        });
    };
    const Localization& texts = Localization::Instance();
    UIManager::Instance().Show(
        E_UIType::CommonPopUpUI,
        UI::UIParamCommonData{.titleStr = product->title,
                              .descStr = texts.GetLocalTextFormat("local_test_store_desc", {product->price}),
                              .buttonType = CommonPopupButtonType::TwoButtonType1,
                              .confirmStr = texts.GetLocalText("local_test_store_buy"),
                              .onConfirmAction = Callback<void()>(paid),
                              .onCancelAction = [answered] { answered(Result::Failed, {}); },
                              .isOnceOpen = true,
                              .titleIconSprite = Asset<Sprite>::find("lobby/menu_shop")});
}

// Writes the list again without this order. An id that isn't there changes nothing, so confirming
// twice does no harm.
void TestStore::confirm(const Order& order) {
    const Json saved = savedOrders();
    Json left = Json::object();
    for (auto& [id, product] : saved.members())
        if (id != order.id) left.set(id, product);
    settings().set(unconfirmed, left.write());
}
