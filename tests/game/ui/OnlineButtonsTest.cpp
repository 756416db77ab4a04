/*
 * Checks the buttons that need the server: one that opens an offer from the shop, the purchase
 * that closes a subscription's offer, and a menu button that is shown only online. The fixture
 * gives both offer popups a recording screen, logs in and builds the package button from its
 * template. After that, offer() points the button at a shop id, taps it twice and returns what the
 * popups have written down. The record is static, so each call clears it first.
 */
#include "engine/net/Transfer.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/shop/InAppManager.h"
#include "game/shop/ShopBase.h"
#include "game/shop/ShopManager.h"
#include "game/shop/screens/ConnectPackageButton.h"
#include "game/ui/widgets/buttons/MenuActiveButton.h"
#include "tests/game/net/ServerTest.h"

namespace {

constexpr int rubies = 2, subscription = 22, package = 100;

/// Writes down what it is opened with.
struct Offer : UIBase {
    FIELDS(Offer)
    void OnOpenStart(const UI::UIParam& param) override {
        // The two kinds of parameter leave different words in the record, so the text tells a
        // package from a subscription although both popups share one template.
        UIBase::OnOpenStart(param);
        if (auto offer = param.as<UI::UIParamShopPackageData>()) told += "package for " + offer->priceText + ", ";
        if (auto offer = param.as<UI::UIParamShopSubscribeData>()) told += "month for " + offer->priceText + ", ";
    }
    inline static std::string told;
};
COMPONENT(Offer)

class OnlineButtonsTest : public ServerTest {
protected:
    OnlineButtonsTest() {
        for (const char* name : {"PackagePopupUI", "SubscribePopupUI"})
            testTemplate(name, "<object stretch='0'><Offer uiOpenType='Popup'/></object>");
        login();
        // InAppManager is reached through a static Instance(), so it is destroyed before and after
        // each test to keep the prices of one test out of the next.
        forgetPrices();
        world->add<GamePlayManager>();
        world->add<ShopManager>();
        button = Asset<Template>::find("package-button")->make(world).get<ConnectPackageButton>();
    }

    ~OnlineButtonsTest() override { forgetPrices(); }

    static void forgetPrices() { InAppManager::Instance().object().destroyNow(); }

    /// What happens when it is tapped twice.
    std::string offer(int shopId) {
        Offer::told = "";
        button->Init(PackageSubscribePathInType::Direct, shopId);
        wait(3);
        // No frame passes between the two taps. An offer that opened twice would appear twice in
        // the returned text.
        for (int i = 0; i < 2; i++) button->object().find<Button>()->click();
        wait();
        return Offer::told;
    }

    Ref<ConnectPackageButton> button;
};

} // namespace

TEST_F(OnlineButtonsTest, APackageButtonOpensItsOfferOnce) {
    EXPECT_EQ(offer(rubies), "");
    EXPECT_EQ(offer(12345), "");
    EXPECT_EQ(offer(package), "package for 0, ");
    EXPECT_TRUE(button->object().shown());

    button->Init(PackageSubscribePathInType::Direct, package);
    // Close follows Init without a frame between them, and the button must still be hidden after
    // the wait.
    button->Close();
    wait(3);
    EXPECT_FALSE(button->object().shown()) << "it was closed before it had come";
}

TEST_F(OnlineButtonsTest, ASubscriptionThatIsBoughtClosesItsOffer) {
    auto item = ShopManager::Instance()->GetShopBase(ShopCategoryType::Subscribe, subscription);
    // The price is read from the product list, so the store has to be started and given time
    // first.
    InAppManager::Instance().InitStore();
    wait();
    std::string price = InAppManager::Instance().GetProductInfoByProductName("fernhollow_month")->price;
    EXPECT_EQ(offer(subscription), "month for " + price + ", ");
    item->onBuyComplete();
    wait();
    EXPECT_FALSE(UIManager::Instance().IsOpen(E_UIType::SubscribePopupUI));
    EXPECT_TRUE(item->onBuyComplete.empty());
}

TEST_F(OnlineButtonsTest, AMenuButtonComesAndGoesWithTheServer) {
    Object& menu = Object::make("menu", world);
    menu.add<MenuActiveButton>();
    GamePlayManager::Instance()->StartGame();
    for (bool online : {true, false, true}) {
        setOnline(online);
        wait();
        EXPECT_EQ(menu.shown(), online);
    }
}
