/*
 * Follows purchases from the request through payment, hand-over of the goods and saving on the
 * server to the confirmation at the store. A fake store keeps the callback of a purchase, so a
 * test decides when and with which order it is answered; granted goods and confirmed ids pile up
 * in strings that show repeats and omissions. The rule behind most cases is that goods come once,
 * to the right island, and that the store hears of it when the server has them. Starting the
 * manager anew stands for the next start of the game.
 */
#include "game/shop/InAppManager.h"

#include "game/desktop/LoggedServices.h"
#include "game/desktop/TestStore.h"
#include "game/net/ServerAPI.h"
#include "game/platform/services/DeviceServices.h"
#include "game/state/Orders.h"
#include "tests/game/net/ServerTest.h"

namespace {

/// The test says what was paid for, and when.
struct FakeStore : TestStore {
    void findProducts(const std::vector<std::string>& ids,
                      Callback<void(const std::vector<Product>&)> answered) override {
        // Without products of its own the fake answers with those of the test store, so most tests
        // need not list any.
        products.empty() ? TestStore::findProducts(ids, answered) : answered(products);
    }
    void findUnconfirmed(Callback<void(const std::vector<Order>&)> answered) override { answered(open); }
    // Nothing is answered here: the purchase stays pending until the test calls tell, which may
    // happen more than once. An empty tell therefore means that the store was not asked.
    void buy(const std::string&, const std::string& island, Callback<void(Result, const Order&)> answered) override {
        asked = island;
        tell = answered;
    }
    // Ids are appended, so an order that is confirmed twice reads "AA".
    void confirm(const Order& order) override { confirmed += order.id; }

    std::vector<Product> products; ///< none for those of the test store
    std::vector<Order> open;
    Callback<void(Result, const Order&)> tell;
    std::string confirmed, asked;
};

struct FakeAttribution : LoggedAttribution {
    void send(const std::string& event, const EventValues& values) override {
        // The receipt is found by its position as the fourth value, so the order in which the
        // event lists its values matters.
        if (event == "af_purchase") receipts += values.at(3).second;
    }

    std::string receipts;
};

class InAppManagerTest : public ServerTest {
protected:
    // Both fakes have to be in place before the manager is started, because it asks the store for
    // products and open orders from then on.
    InAppManagerTest() {
        deviceServices().store = std::make_unique<FakeStore>();
        deviceServices().attribution = std::make_unique<FakeAttribution>();
        login();
        startAnew();
    }
    // The manager goes before the store that it has been using. The services and settings outlive
    // a test, so they are put back for the next one.
    ~InAppManagerTest() override {
        InAppManager::Instance().object().destroyNow();
        deviceServices().store = std::make_unique<TestStore>();
        deviceServices().attribution = std::make_unique<LoggedAttribution>();
        settings().clear();
    }

    // The casts are unchecked and hold only while the fakes of this fixture are installed.
    static FakeStore& shop() { return static_cast<FakeStore&>(*deviceServices().store); }
    static std::string receipts() { return static_cast<FakeAttribution&>(*deviceServices().attribution).receipts; }
    // Instance() makes a new manager after the old one is destroyed. The player, the settings and
    // the granted goods stay, so a second hand-over would show.
    void startAnew() {
        InAppManager::Instance().object().destroyNow();
        InAppManager::Instance().InitStore();
        wait(10);
    }
    void buy(const char* product, const char* goods) {
        InAppManager::Instance().BuyProduct(product, 2, [this, goods] { granted += goods; }, {});
        wait(10);
    }

    static constexpr const char *few = "fernhollow_ruby_50", *many = "fernhollow_ruby_160";
    static constexpr auto paid = PurchaseStore::Result::Paid;
    std::string granted;
};

} // namespace

TEST_F(InAppManagerTest, AnOrderIsHandedOverOnceAndConfirmedWhenThatIsSaved) {
    buy(few, "few ");
    shop().tell(paid, {"A", few});
    EXPECT_EQ(granted, "few ");
    // The goods are already with the player, but the save that would bring them to the server is
    // refused, so the order has to stay open.
    server->mishaps.add(WAS::ServerAPI::USER_UPDATE, "1234");
    wait(10);
    EXPECT_EQ(shop().confirmed, "") << "another phone would not have the goods";

    // The store reports the unconfirmed order again at the next start. It is recognised, so it
    // brings no goods and is confirmed once the save succeeds.
    shop().open = {{"A", few}};
    startAnew();
    EXPECT_EQ(granted, "few ");
    EXPECT_EQ(shop().confirmed, "A");
}

TEST_F(InAppManagerTest, AFirstPurchaseHasItsBonusOnceThoughTheServerHasNotHeardOfIt) {
    constexpr int row = 2;
    EXPECT_TRUE(player->IsFirstPerchaseRuby(row));
    settings().set("RubyBonus_2_" + player->User.guid, 50);
    buy(few, "few ");
    server->mishaps.add(WAS::ServerAPI::Shop_GetItem, "1234");
    shop().tell(paid, {"A", few});
    wait(10);
    EXPECT_FALSE(player->IsFirstPerchaseRuby(row));
    EXPECT_TRUE(player->IsFirstPerchaseRuby(row + 1));

    shop().open = {{"A", few}};
    startAnew();
    // With the ledger emptied, the device no longer knows of the payment by it, and the answer has
    // to come from what the server was told.
    player->Ledger.paid.clear();
    EXPECT_FALSE(player->IsFirstPerchaseRuby(row)) << "the server hears of it with the next start";
}

TEST_F(InAppManagerTest, AnOrderIsConfirmedAsSoonAsTheServerHasItsGoods) {
    // Long enough for the save to be tried again once the connection is back, which the second
    // wait relies on.
    constexpr int aWhile = 16 * 60;
    buy(few, "few ");
    setOnline(false);
    shop().tell(paid, {"A", few});
    wait(aWhile);
    // Joining both strings checks two things at once: the goods were granted, and nothing was
    // confirmed yet.
    EXPECT_EQ(granted + shop().confirmed, "few ");
    setOnline(true);
    wait(aWhile);
    EXPECT_EQ(shop().confirmed, "A");

    shop().tell(paid, {"A", few}); // the store had not heard it
    EXPECT_EQ(receipts(), "A") << "it was paid once";
    shop().open = {{"A", few}};
    server->mishaps.add(WAS::ServerAPI::USER_UPDATE, "1234");
    startAnew();
    // One grant and two confirmations in all: an order whose goods the server has may be confirmed
    // again, but it never brings them again.
    EXPECT_EQ(granted + shop().confirmed, "few AA");
}

TEST_F(InAppManagerTest, TheServerNotesAPaymentThoughTheConnectionIsLostRightAfterIt) {
    constexpr int row = 2;
    buy(few, "few ");
    setOnline(false);
    shop().tell(paid, {"A", few});
    // The connection returns only after the payment was told, so the note to the server has to be
    // kept and sent later.
    wait();
    setOnline(true);
    wait(16 * 60);
    EXPECT_EQ(shop().confirmed, "A");
    player->Ledger.paid.clear(); // by which the device knows of it, too
    EXPECT_FALSE(player->IsFirstPerchaseRuby(row));
}

TEST_F(InAppManagerTest, WhatAnotherIslandOfTheDeviceHasIsNotHandedOverAgain) {
    DataObject::LocalLedger aside, safe;
    aside.AddOrder({"aside", few});
    // The prefix marks what belongs to an island that was set aside on this device. Its ledger
    // knows the order "aside", so the present island must not get those goods.
    settings().set("IslandOf_ada/JsonDev3_Ledger", toJson(aside));
    safe.AddOrder({"safe", few});
    Orders::arrived(safe);
    shop().open = {{"aside", few}, {"safe", few}};
    startAnew();
    EXPECT_EQ(player->Ledger.paid.size(), 0u);
    EXPECT_EQ(shop().confirmed, "safe") << "the other is not on the server yet";

    settings().set("IslandOf_ada/GrantedOrder_old", true); // as an earlier version noted it
    buy(few, "few ");
    shop().tell(paid, {"old", few});
    EXPECT_EQ(granted, "");
    buy(few, "few ");
    // "side" is the end of "aside", so a search for a part of the text would wrongly find it. Ids
    // have to be compared whole.
    shop().tell(paid, {"side", few});
    EXPECT_EQ(granted, "few ") << "another order is called alike";
}

TEST_F(InAppManagerTest, AnOrderWaitsForTheIslandThatAskedForItAsLongAsThatWaitsAside) {
    buy(few, "few ");
    EXPECT_EQ(shop().asked, player->User.guid);
    // A user record under the prefix means that this island can still come back, so an order that
    // bears its guid is neither granted nor confirmed for now.
    settings().set("IslandOf_ada/JsonDev3_User", toJson(DataObject::User{.guid = "that of ada"}));
    shop().tell(paid, {"A", few, "that of ada"});
    wait(10);
    EXPECT_EQ(granted + shop().confirmed, "");

    // Nobody is left on the device to claim the order, so the island at hand receives it.
    settings().remove("IslandOf_ada/JsonDev3_User");
    buy(few, "few ");
    shop().tell(paid, {"A", few, "that of ada"});
    wait(10);
    EXPECT_EQ(granted + shop().confirmed, "few A");

    // The waiting copy has the guid of the present player, who must not be kept waiting for
    // themselves.
    settings().set("IslandOf_ada/JsonDev3_User", toJson(player->User)); // an older copy, which a code has brought here
    buy(few, "few ");
    shop().tell(paid, {"B", few, player->User.guid});
    wait(10);
    EXPECT_EQ(granted + shop().confirmed, "few few AB");
}

TEST_F(InAppManagerTest, AnOrderWaitsForWhoeverHasSignedOutUntilTheyAreBack) {
    // A copy is needed, as the guid of the player is overwritten below.
    const std::string ada = player->User.guid;
    // Puts another island in place by changing the guid, then answers its purchase with an order
    // that ada asked for. The result tells whether the goods were granted to the wrong one.
    auto nextIslandHasTheGoods = [&](const std::string& order) {
        player->User.guid = "the next one";
        granted.clear();
        buy(few, "few ");
        shop().tell(paid, {order, few, ada});
        wait(10);
        return granted != "";
    };
    Orders::keepFor(ada);
    EXPECT_FALSE(nextIslandHasTheGoods("A"));

    player->User.guid = ada;
    // The arrival ends the waiting for ada. The refusal above has not marked order A as handed
    // over, so it can still be granted.
    Orders::arrived(player->Ledger);
    EXPECT_TRUE(nextIslandHasTheGoods("A")) << "who was back has left for good";
}

TEST_F(InAppManagerTest, TheTestStoreStillHasTheOrdersOfEarlierVersions) {
    // Two shapes are read: an id with just the product, which leaves the island empty, and an id
    // with product and island.
    settings().set("unconfirmedOrders", R"({"A": "fernhollow_ruby_50", "B": {"product": "b", "island": "ada"}})");
    std::string found;
    TestStore().findUnconfirmed({player, [&](const std::vector<PurchaseStore::Order>& orders) {
                                     for (auto& order : orders)
                                         found += order.id + order.productId + order.island + " ";
                                 }});
    wait(1);
    EXPECT_EQ(found, "Afernhollow_ruby_50 Bbada ");
}

TEST_F(InAppManagerTest, AnOrderBringsNoOtherGoodsAndIsNotConfirmedWithoutItsOwn) {
    buy(many, "many ");
    // The purchase under way is for 160 rubies while the paid order is for 50. Granting by the
    // pending request would give too much, so nothing happens, and the right order can still
    // answer it.
    shop().tell(paid, {"A", few}); // a parent has agreed to an earlier one
    wait(10);
    EXPECT_EQ(granted + shop().confirmed, "");
    shop().tell(paid, {"B", many});
    wait(10);
    EXPECT_EQ(granted + shop().confirmed, "many B");
}

TEST_F(InAppManagerTest, WhatAnEarlierVersionHasHandedOverIsConfirmedToo) {
    // This list holds bare ids without products. An id in it counts as handed over, so the order
    // is confirmed without goods.
    player->Ledger.orders = {"A"};
    shop().open = {{"A", few}};
    startAnew();
    EXPECT_EQ(shop().confirmed, "A");
}

TEST_F(InAppManagerTest, NobodyPaysForWhatTheServerHasNotNoted) {
    // Error codes, an empty answer and an unreadable one all have to end the purchase before the
    // store is asked.
    for (const char* answer : {"400", "503", "5252", "20000", "empty", "broken"}) {
        SCOPED_TRACE(answer);
        server->mishaps.add(WAS::ServerAPI::Shop_InAppRequest, answer);
        buy(few, "few ");
        EXPECT_FALSE(shop().tell) << "the store must not ask";
        EXPECT_FALSE(UIManager::Instance().IsOpen(E_UIType::ShopLoadingUI));
        EXPECT_TRUE(UIManager::Instance().IsOpen(E_UIType::CommonPopUpUI)) << "the player hears why";
        // Closed so that the next round finds its own popup and not this one.
        UIManager::Instance().CloseDestory(E_UIType::CommonPopUpUI);
    }
    buy(few, "few ");
    EXPECT_TRUE(shop().tell);
}

TEST_F(InAppManagerTest, PricesCanBeReadInWhateverLettersTheStoreWrites) {
    // The first two prices are shown as written. The other two are replaced by the currency code
    // and the amount in plain digits.
    const std::pair<std::string, std::string> prices[]{{"1 299,99 zł", "1 299,99 zł"},
                                                       {"\u200e25.000 ₫", "\u200e25.000 ₫"},
                                                       {"₺1.299,99", "TRY 1,299.99"},
                                                       {"\u200f١٬٢٩٩٫٩٩ ر.س.\u200f", "SAR 1,299.99"}};
    for (auto& [written, shown] : prices) {
        // The first three bytes of the shown text serve as currency, "TRY" or "SAR". For the first
        // two prices they are no code, which does no harm as the written price is kept.
        shop().products = {{.id = few, .currency = shown.substr(0, 3), .price = written, .amount = 1299.99}};
        startAnew();
        EXPECT_EQ(InAppManager::Instance().GetProductInfoByProductName(few)->price, shown);
    }
}
