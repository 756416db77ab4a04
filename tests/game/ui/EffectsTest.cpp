/*
 * Covers alarm dots, the icons that fly to counters and buttons when something is won, and the
 * object pool that ticks lent objects. Requests go through the shared MessageSender, and the tests
 * then look at the flying icons, the balance and the callbacks. Money is booked at once but can be
 * spent and is counted after landing, so the time at which a value is read matters. Targets are
 * given relative to the screen's centre at (360, 640).
 */
#include "engine/ui/Text.h"
#include "game/events/EventController.h"
#include "game/events/kit/EventBaseUI.h"
#include "game/framework/MessageSender.h"
#include "game/framework/alarm/AlarmController.h"
#include "game/framework/alarm/AlarmDataChild.h"
#include "game/rewards/flights/AcquireIconSlot.h"
#include "game/rewards/flights/ItemAcquireIconEffectUI.h"
#include "game/rewards/flights/MoneyAcquireIconEffectUI.h"
#include "game/rewards/flights/MoneyAcquireTextSlot.h"
#include "tests/game/ui/PlayedUITest.h"

using DefsValue::E_MoneyType;

namespace {

class EffectsTest : public PlayedUITest {
protected:
    // Hidden icons are left out, so this counts those in the air now, not those that have landed
    // or still wait for their start.
    std::vector<Ref<AcquireIconSlot>> flying() const { return canvas->findAll<AcquireIconSlot>(Hidden::Skip); }

    MessageSender& sender = MessageSender::Instance();
};

/// Writes down when it is ticked, and returns itself or another one then.
struct Worker : IPoolObject {
    FIELDS(Worker)
    void Execute(float) override {
        told += name();
        if (returns) returns->ReturnToPool();
    }
    // Shared by all workers, so it holds the order of their ticks. It has to be cleared before
    // each check.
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
    wait(0.1);
    AlarmController& alarms = game.GameAlarmController();
    // One digit for each child in the order of the markup: the count for Mail, the dot for Mail,
    // the dot for event 7.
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
    // Nothing is checked after this; the update must simply run with its dots already destroyed.
    alarms.UpdateAlarm(E_AlarmType::Mail, 1, E_AlarmActiveInfo::Red);
}

TEST_F(EffectsTest, AnAlarmCountsItsChildrenOnce) {
    AlarmData mail, quests;
    AlarmDataChild all;
    all.onChangeElement.add([&] { heard += std::to_string(all.Count()); });
    for (AlarmData* child : {&mail, &quests, &mail}) all.AddChild(*child);
    mail.UpdateCount(2, E_AlarmActiveInfo::Red);
    quests.UpdateCount(3, E_AlarmActiveInfo::Red);
    all.UpdateCount(1, E_AlarmActiveInfo::Red);
    // Mail was added twice but counts once: 2, then 2 + 3 = 5, then 6 with the parent's own 1.
    // Each update is told once.
    EXPECT_EQ(heard, "256");
    all.Remove();
    // Remove takes away the children's 5 and leaves the parent's own 1.
    EXPECT_EQ(all.Count(), 1);
}

// The last icon carries the remainder: 1003 over 5 is four times 200 and then 203. There are never
// more icons than units, so 3 over 5 gives three. With no icons asked for, the amount stays whole,
// and an amount of 0 gives no share.
TEST_F(EffectsTest, IconsShareAnAmountWithoutLoss) {
    using Shares = std::vector<BigInteger>;
    EXPECT_EQ(MoneyAcquireIconEffectUI::SharesOf(1003, 5), (Shares{200, 200, 200, 200, 203}));
    EXPECT_EQ(MoneyAcquireIconEffectUI::SharesOf(3, 5), (Shares{1, 1, 1}));
    EXPECT_EQ(MoneyAcquireIconEffectUI::SharesOf(7, 0), Shares{7});
    EXPECT_EQ(MoneyAcquireIconEffectUI::SharesOf(0, 5), Shares{});
}

TEST_F(EffectsTest, MoneyThatFliesIsCreditedOnceAndCountedInTheEnd) {
    screens->Show(E_UIType::TopUI);
    screens->HideUI(E_UIType::TopUI, false);
    Ref<Text> counter = build("<money-pill/>").find("countTxt")->get<Text>();
    for (int i = 0; i < 2; i++) sender.MoneyAcquireIconEffect(E_MoneyType::Gold, 303, {}, 5, true, true, false);
    EXPECT_EQ(flying().size(), 10u) << "also while the bar is hidden";
    // 100 + 2 * 303 = 706 is booked locally before any icon lands, while the spendable total and
    // the counter wait for the landing.
    EXPECT_EQ(money.GetTotalLocalGold(), 706);
    EXPECT_EQ(money.GetTotalGold(), 100) << "what still flies can't be spent";
    EXPECT_EQ(counter->text(), "100");
    wait(1.5);
    EXPECT_EQ(money.GetTotalGold(), 706);
    EXPECT_EQ(counter->text(), "706");

    sender.MoneyAcquireIconEffect(E_MoneyType::Gold, 303, {}, 5, true, true, false);
    // Destroying the bar takes away the target in mid-flight, so its icons must go with it.
    screens->CloseDestory(E_UIType::TopUI);
    EXPECT_TRUE(screens->flightLayer->children().empty()) << "nothing hangs in the air for ever";
}

TEST_F(EffectsTest, AmountsThatAreWonTogetherStandBelowEachOther) {
    screens->Show(E_UIType::TopUI);
    for (E_MoneyType kind : {E_MoneyType::Ruby, E_MoneyType::Dia, E_MoneyType::Heart})
        sender.MoneyAcquireIconEffect(kind, 5, {}, 5, true, false, false);
    std::vector<float> heights;
    for (const Ref<MoneyAcquireTextSlot>& amount : screens->flightLayer->findAll<MoneyAcquireTextSlot>())
        heights.push_back(amount->transform().position().y);
    ASSERT_EQ(heights.size(), 3u);
    // Amounts of different kinds start together, and each must stand more than 40 units below the
    // one before it to stay readable.
    EXPECT_GT(heights[0], heights[1] + 40);
    EXPECT_GT(heights[1], heights[2] + 40);
}

TEST_F(EffectsTest, TheMaterialOfAnEventFliesOnlyWhileItsScreenIsThere) {
    screens->Show(E_UIType::TopUI);
    auto& events = world.add<EventController>();
    sender.EventMaterialAcquireIconEffect(90001, 20, {});
    // No event screen is connected yet, so there is no target and nothing may start.
    EXPECT_TRUE(flying().empty());
    events._connectedEventUI =
        build("<object><EventBaseUI/><text name='eventMoneyTxt' x='200' y='400'><LocalFont/></text></object>")
            .get<EventBaseUI>();
    sender.EventMaterialAcquireIconEffect(90001, 20, {});
    ASSERT_EQ(flying().size(), 5u);
    wait(0.99);
    // The text lies at (200, 400) from the centre, which is (560, 1040) on the screen. The time is
    // just short of the landing, as a landed icon would be missing from flying().
    EXPECT_LT(distance(flying()[0]->transform().position(), Vec3{560, 1040, 0}), 40);
}

TEST_F(EffectsTest, WhatIsNewFliesToItsButtonAfterItsDelay) {
    build(R"(<object stretch="0">
        <item-flights invenTr="bag" healingPointTr="plant" mainEvent1="first" mainEvent2="second"/>
        <object name="bag" x="-300" y="500"/>
        <object name="plant" x="300" y="500"/>
        <event-button name="first" x="-300" eventID="1"/>
        <event-button name="second" x="300" eventID="2"/>
        <object tag="Tag_PlayRewardBtn" y="300"/>
    </object>)")
        .find<ItemAcquireIconEffectUI>()
        ->Init();
    using enum DefsValue::E_UnlockNoticeType;
    const struct {
        DefsValue::E_UnlockNoticeType type;
        int id;
        Vec3 end;
    } flights[] = {{Item, 10001, {60, 1140, 0}},   {Social, 0, {660, 1140, 0}},    {MainEvent1, 2, {660, 640, 0}},
                   {MainEvent2, 3, {360, 640, 0}}, {PlayReward, 0, {360, 940, 0}}, {Package, 0, {360, 640, 0}}};
    for (auto [type, id, end] : flights) {
        SCOPED_TRACE(enumName(type));
        heard = "";
        sender.ItemAcquireIconEffect(type, id, {0, -200, 0}, 2, true, 0.5f, note("there"));
        // The delay is 0.5 seconds: at 0.4 nothing is in the air, at 0.8 both icons are.
        wait(0.4);
        EXPECT_TRUE(flying().empty());
        wait(0.4);
        auto icons = flying();
        ASSERT_EQ(icons.size(), 2u);
        EXPECT_LT(icons[0]->transform().position().x, icons[1]->transform().position().x);
        EXPECT_EQ(heard, "");
        Vec3 last;
        // An icon is hidden on arrival, so its last place is noted while it is still shown. The
        // limit of 60 rounds keeps a stuck icon from hanging the test.
        for (int frames = 0; frames < 60 && icons[0]->object().shown(); frames++) {
            last = icons[0]->transform().position();
            wait(0.02);
        }
        EXPECT_LT(distance(last, end), 40);
        wait(0.1);
        // Two icons fly, but the callback runs once.
        EXPECT_EQ(heard, "there");
    }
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
    // a returns itself during its tick, and b returns c before its turn. c must then be skipped,
    // while d must still be ticked although the list has shrunk.
    EXPECT_EQ(Worker::told, "abd");
    EXPECT_EQ(&pool->GetObject<Worker>(), workers[0]) << "the one that was returned first";
    pool->ReturnAll();
    EXPECT_TRUE(pool->GetActiveList().empty());
    EXPECT_FALSE(workers[3]->object().shown());

    pool->GetObject<Worker>();
    Worker::told = "";
    wait(0.1);
    EXPECT_EQ(Worker::told, "") << "only its owner ticks it";
    pool->RemoveAll();
    // The object that the others are made from stays.
    EXPECT_EQ(object.children().size(), 1u);
}
