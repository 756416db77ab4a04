#include "engine/net/Transfer.h"
#include "game/economy/MoneyDataController.h"
#include "game/items/InventoryController.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/widgets/InifinityScrollRect.h"
#include "game/ui/widgets/UpgradeButton_Press.h"
#include "tests/engine/TestWindow.h"
#include "tests/engine/ui/ScreenTest.h"

using DefsValue::E_MoneyType;

namespace {

/// The small things that screens are made of, while the game is played by somebody who has 100 gold.
class WidgetsTest : public ScreenTest {
protected:
    Object& world = Object::make("world");
    Object& canvas = Asset<Template>::find("ui-canvas")->make(&world);
    GamePlayManager& game = world.add<GamePlayManager>();
    MoneyDataController* money;

    WidgetsTest() {
        testWindow();
        setOnline(false);
        UIManager::Instance().startBackground->hide();
        world.add<LocalUserInfo>().User.gold = "100";
        world.add<InventoryController>();
        money = &world.add<MoneyDataController>();
        money->Init();
        game.StartGame();
    }
    ~WidgetsTest() override {
        world.destroyNow();
        setOnline(true);
    }

    Vec2 middle{360, 640};
};

} // namespace

TEST_F(WidgetsTest, AHeldButtonBuysFasterAndFasterWhileThePlayerCanPay) {
    auto& button = *build("<object><hold-button/></object>").find<UpgradeButton_Press>();
    double now = 0, last = 0;
    std::vector<double> pauses;
    button.Init(E_MoneyType::Gold, [&] {
        pauses.push_back(now - last);
        last = now;
        money->UseGold(10, false);
        money->SetDisplayGold(money->GetTotalLocalGold());
    });
    button.SetValue(10);
    frame();
    game.EndGame(); // the test gives the button its time
    down(middle);
    ASSERT_EQ(pauses.size(), 1u) << "it buys at the first touch";
    for (; now < 5; now += 0.001) button.Execute(0.001f);

    const double expected[] = {0, 0.2, 0.18, 0.16, 0.14, 0.12, 0.1, 0.08, 0.08, 0.08};
    ASSERT_EQ(pauses.size(), std::size(expected)) << "a hundred gold buy ten levels";
    for (size_t i = 0; i < pauses.size(); i++) EXPECT_NEAR(pauses[i], expected[i], 0.005) << i;
    EXPECT_FALSE(button.usable());

    up(middle);
    tap(middle);
    EXPECT_EQ(pauses.size(), 10u) << "nothing is left to pay with";
    money->SetDisplayGold(10);
    EXPECT_TRUE(button.usable()) << "it follows the balance";
    button.setInteractable(false);
    tap(middle);
    EXPECT_EQ(pauses.size(), 10u);
}

TEST_F(WidgetsTest, AHoldEndsWhenTheFingerSlidesOff) {
    auto& button = *build("<object><hold-button/></object>").find<UpgradeButton_Press>();
    int levels = 0;
    button.Init(E_MoneyType::Gold, [&] { levels++; });
    frame();
    down(middle);
    frame(13);
    EXPECT_EQ(levels, 2);
    move({10, 10});
    frame(60);
    EXPECT_EQ(levels, 2);
}

TEST_F(WidgetsTest, ACarouselGoesRoundWithThreeObjects) {
    auto& carousel =
        *build("<carousel width='400'><text name='originItem' stretch='0'/></carousel>").get<InifinityScrollRect>();
    carousel.InitSlot(5, [](Object& page, int index) { page.get<Text>()->setText(std::to_string(index)); });
    frame();
    auto seen = [&] {
        for (const Ref<Text>& page : carousel.object().findAll<Text>(Hidden::Skip))
            if (std::abs(page->transform().position().x - 360) < 1) return page->text();
        return std::string("none");
    };
    auto swipe = [&](float way) {
        down(middle);
        for (int i = 1; i <= 10; i++) move(middle + Vec2{way * float(i) / 10, 0});
        up(middle + Vec2{way, 0});
        frame(30);
        return seen();
    };
    EXPECT_EQ(seen(), "0");
    EXPECT_EQ(swipe(300), "4");
    EXPECT_EQ(swipe(-300), "0");
    EXPECT_EQ(swipe(-300), "1");
    frame(60 * 5);
    EXPECT_EQ(seen(), "2") << "it turns by itself";
    EXPECT_EQ(carousel.object().findAll<Text>(Hidden::Skip).size(), 3u);
    carousel.InitSlot(1, [](Object&, int) {});
    EXPECT_EQ(carousel.object().findAll<Text>(Hidden::Skip).size(), 1u);
}

TEST_F(WidgetsTest, AWheelComesToRestOnAThing) {
    Object& wheel = build(R"(<object width="400" height="400">
        <CommonMoveRotatePanel radius="100" checkSize="100"/>
        <graphic count="8"/>
    </object>)");
    frame();
    auto lowest = [&] {
        auto& things = wheel.children();
        return std::min_element(
                   things.begin(), things.end(),
                   [](Object* a, Object* b) { return a->transform().position().y < b->transform().position().y; }) -
               things.begin();
    };
    auto drag = [&](float way) {
        Vec2 start = middle - Vec2{0, 100};
        down(start);
        for (int i = 1; i <= 5; i++) move(start + Vec2{way * float(i) / 5, 0});
        up(start + Vec2{way, 0});
        frame(60);
        return lowest();
    };
    EXPECT_EQ(lowest(), 0);
    EXPECT_EQ(drag(30), 0) << "a little is not enough, either way";
    EXPECT_EQ(drag(-30), 0);
    EXPECT_EQ(drag(70), 7);
    EXPECT_EQ(drag(-70), 0);
    EXPECT_EQ(drag(-70), 1);
    EXPECT_FALSE(wheel.children()[5]->shown()) << "at the top";
}

TEST_F(WidgetsTest, AFollowerTrailsAsFarAsItMay) {
    Object& parts = build("<object><object name='lead' width='10' height='10'/>"
                          "<object name='trail' width='10' height='10'/>"
                          "<RectTransformFollowMove moveRectTr='trail' targetRectTr='lead' xMove='true' moveRate='0.5' "
                          "moveSpeed='1000' minPos='-30 0' maxPos='500 0'/></object>");
    Transform &lead = parts.find("lead")->transform(), &trail = parts.find("trail")->transform();
    float start = trail.anchoredPosition().x;
    frame();
    for (auto [moved, followed] : {std::pair(100.f, 50.f), std::pair(-400.f, -30.f)}) {
        lead.setAnchoredPosition(lead.anchoredPosition() + Vec2{moved, 70});
        frame();
        EXPECT_NEAR(trail.anchoredPosition().x - start, followed, 0.01f);
    }
}
