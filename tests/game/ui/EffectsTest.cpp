#include "engine/net/Transfer.h"
#include "engine/ui/Text.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/MessageSender.h"
#include "game/items/InventoryController.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"
#include "game/ui/effects/AlarmController.h"
#include "game/ui/effects/MoneyAcquireIconEffectUI.h"
#include "tests/engine/TestWindow.h"
#include "tests/engine/ui/ScreenTest.h"

using DefsValue::E_MoneyType;

namespace {

/// Dots and rewards, while the game is played by somebody who has 100 gold.
class EffectsTest : public ScreenTest {
protected:
    Object& world = Object::make("world");
    Object& canvas = Asset<Template>::find("ui-canvas")->make(&world);
    GamePlayManager& game = world.add<GamePlayManager>();
    MoneyDataController* money;

    EffectsTest() {
        testWindow();
        setOnline(false);
        UIManager::Instance().startBackground->hide();
        world.add<LocalUserInfo>().User.gold = "100";
        world.add<InventoryController>();
        money = &world.add<MoneyDataController>();
        money->Init();
        game.StartGame();
    }
    ~EffectsTest() override {
        world.destroyNow();
        setOnline(true);
    }
};

/// Writes down when it is ticked, and returns itself or another one then.
struct Worker : IPoolObject {
    FIELDS(Worker)
    void Execute(float) override {
        told += name();
        if (returns) returns->ReturnObject();
    }
    inline static std::string told;
    Ref<IPoolObject> returns;
};
COMPONENT(Worker)

} // namespace

TEST_F(EffectsTest, DotsAreSeenWhileSomethingWaits) {
    Object& dots = build(R"(<object>
        <alarm-count type="Mail"/>
        <alarm-dot type="Mail"/>
        <alarm-dot type="EventBingo" event="7"/>
    </object>)");
    frame();
    AlarmController& alarms = game.GameAlarmController();
    auto seen = [&] {
        std::string shown;
        for (const Object* dot : dots.children()) shown += dot->shown() ? '1' : '0';
        return shown;
    };
    EXPECT_EQ(seen(), "000");
    alarms.UpdateAlarm(E_AlarmType::Mail, 3, E_AlarmActiveInfo::Blue);
    EXPECT_EQ(seen(), "110");
    EXPECT_EQ(dots.find<Text>()->text(), "3");
    EXPECT_TRUE(dots.find("_objBlueAlarm")->active());
    EXPECT_FALSE(dots.find("_objRedAlarm")->active());
    alarms.UpdateAlarm(E_AlarmType::EventBingo, 8, E_AlarmActiveInfo::Red);
    EXPECT_EQ(seen(), "110") << "the dot of another event";
    alarms.UpdateAlarm(E_AlarmType::EventBingo, 7, E_AlarmActiveInfo::Red);
    alarms.RemoveAlarm(E_AlarmType::Mail);
    EXPECT_EQ(seen(), "001");
    dots.destroyNow();
    alarms.UpdateAlarm(E_AlarmType::Mail, 1, E_AlarmActiveInfo::Red);
}

TEST_F(EffectsTest, IconsShareAnAmountWithoutLoss) {
    using Shares = std::vector<BigInteger>;
    EXPECT_EQ(MoneyAcquireIconEffectUI::SharesOf(1003, 5), (Shares{200, 200, 200, 200, 203}));
    EXPECT_EQ(MoneyAcquireIconEffectUI::SharesOf(3, 5), (Shares{1, 1, 1}));
    EXPECT_EQ(MoneyAcquireIconEffectUI::SharesOf(7, 0), Shares{7});
    EXPECT_EQ(MoneyAcquireIconEffectUI::SharesOf(0, 5), Shares{});
}

TEST_F(EffectsTest, MoneyThatFliesIsCreditedOnceAndCountedInTheEnd) {
    Asset<Template>::find("UICameraEffect")->make(&canvas);
    Ref<Text> counter = Asset<Template>::find("money-pill")->make(&canvas).find("countTxt")->get<Text>();
    frame();
    for (int i = 0; i < 2; i++)
        MessageSender::Instance().MoneyAcquireIconEffect(E_MoneyType::Gold, 303, {}, 5, true, true, false);
    EXPECT_EQ(money->GetTotalLocalGold(), 706);
    EXPECT_EQ(money->GetTotalGold(), 100) << "what still flies can't be spent";
    EXPECT_EQ(counter->text(), "100");
    frame(90);
    EXPECT_EQ(money->GetTotalGold(), 706);
    EXPECT_EQ(counter->text(), "706");
}

TEST_F(EffectsTest, APoolTicksWhatIsLentOutOnceHoweverItReturns) {
    Object& object = build("<object><UIObjectPool/><object name='_originObject'><Worker/></object></object>");
    Ref<UIObjectPool> pool = object.get<UIObjectPool>();
    std::vector<Worker*> workers;
    for (const char* name : {"a", "b", "c", "d"}) {
        workers.push_back(&pool->GetObject<Worker>());
        workers.back()->object().setName(name);
    }
    workers[0]->returns = workers[0];
    workers[1]->returns = workers[2];
    Worker::told = "";
    pool->Execute(0);
    EXPECT_EQ(Worker::told, "abd");
    EXPECT_EQ(&pool->GetObject<Worker>(), workers[0]) << "the one that was returned first";
    pool->ReturnAll();
    EXPECT_TRUE(pool->GetActiveList().empty());
    EXPECT_FALSE(workers[3]->object().shown());
}
