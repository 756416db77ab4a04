/*
 * Checks in which order and how often the game's loop calls its controllers and routines. Small
 * components write each call into one shared list, and frame() empties that list, plays a single
 * frame and returns what was added. Reporters are registered through join(), while the routines
 * take part just by being in the world.
 */
#include "game/framework/loop/GamePlayManager.h"

#include "engine/app/App.h"
#include "engine/object/Guard.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/loop/GameRoutine.h"
#include "game/framework/loop/IGameController.h"
#include "game/framework/loop/IGameStartPlay.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"

#include <gtest/gtest.h>

namespace {

std::vector<std::string> told;

/// Tells what it is told.
struct Reporter : Component, IGameController, IGameRoutineUpdate, IGameStartPlay {
    FIELDS(Reporter)
    void Init() override { tell("init"); }
    void SyncData() override { tell("sync"); }
    void StartPlay() override { tell("play"); }
    // Writes its line before running onTick, so the call is on record even when onTick throws.
    void Execute(float) override {
        tell("tick");
        if (onTick) onTick();
    }
    void tell(const char* what) const { told.push_back(name() + " " + what); }

    std::function<void()> onTick;
};
COMPONENT(Reporter)

struct Latecomer : GameRoutine<Component, IGameRoutineLateUpdate> {
    FIELDS(Latecomer)
    void Execute(float) override { told.push_back("late"); }
};
COMPONENT(Latecomer)

/// Hides in its own turn; whoever is called "back" comes back at once.
struct Fleeting : GameRoutine<> {
    FIELDS(Fleeting)
    void Execute(float) override {
        told.push_back(name());
        object().hide();
        object().setShown(name() == "back");
    }
};
COMPONENT(Fleeting)

class GamePlayManagerTest : public ::testing::Test {
protected:
    Object& world = Object::make("world");
    GamePlayManager& game = world.add<GamePlayManager>();

    // Emptied for each test, as the list is global and would still hold the calls of the one
    // before.
    GamePlayManagerTest() {
        world.add<LocalUserInfo>();
        world.add<MoneyDataController>();
        world.add<UIManager>();
        told.clear();
    }

    Reporter& join(const char* name) {
        Reporter& made = Object::make(name, &world).add<Reporter>();
        game.AddRegistRoutine(&made);
        return made;
    }
    using Told = std::vector<std::string>;
    static Told frame() {
        told.clear();
        runFrame(0.1f, Drawing::Off);
        return told;
    }
};

} // namespace

TEST_F(GamePlayManagerTest, ControllersFollowTheirOrderInTheScene) {
    Object& late = Object::make("late", &world).add<Latecomer>().object();
    Reporter& second = join("b");
    Reporter& first = join("a");
    // Registered after "b" but now ahead of it in the scene, which tells the two orders apart.
    first.object().setSiblingIndex(0);
    game.AddRegistRoutine(&first); // again
    game.Init();
    game.SyncGameData();
    // Init and sync follow the scene, and the second registration of "a" brings no second call.
    EXPECT_EQ(told, (Told{"a init", "b init", "a sync", "b sync"}));

    EXPECT_EQ(frame(), Told{}) << "nothing goes on before the game is played";
    told.clear();
    game.PlayGame();
    // Play and tick follow the order of registration instead, so "b" comes first.
    EXPECT_EQ(told, (Told{"b play", "a play"}));
    EXPECT_EQ(frame(), (Told{"b tick", "a tick", "late"}));
    late.hide();
    game.RemoveRegistRoutine(&second);
    EXPECT_EQ(frame(), Told{"a tick"});
    late.show();
    game.EndGame();
    EXPECT_EQ(frame(), Told{});
}

// The first reporter destroys one whose turn is still to come and adds another, which gets its
// turn in the same frame. In the next frame it throws: that adds one fault, and the other still
// ticks.
TEST_F(GamePlayManagerTest, WhatComesAndGoesDuringAFrameHarmsNobody) {
    Reporter& first = join("first");
    Reporter& doomed = join("doomed");
    game.StartGame();
    first.onTick = [&] {
        doomed.object().destroyNow();
        join("new");
        first.onTick = [] { throw std::runtime_error("a fault of its own"); };
    };
    EXPECT_EQ(frame(), (Told{"first tick", "new tick"}));
    int faults = faultCount();
    EXPECT_EQ(frame(), (Told{"first tick", "new tick"}));
    EXPECT_EQ(faultCount(), faults + 1);
}

// "first" hiding itself must not make the loop skip "back", and "back", hidden and shown again in
// its turn, must not be called twice in a frame.
TEST_F(GamePlayManagerTest, WhoeverLeavesInItsTurnTakesNobodysAndHasNoSecond) {
    for (const char* name : {"first", "back", "last"}) Object::make(name, &world).add<Fleeting>();
    game.StartGame();
    EXPECT_EQ(frame(), (Told{"first", "back", "last"}));
    EXPECT_EQ(frame(), Told{"back"});
}

TEST_F(GamePlayManagerTest, CallsLaterByGameTime) {
    std::string called;
    game.CallAfterFrame([&] { called += "frame "; });
    game.CallAfterDelay(0.25f, [&] { called += "delay "; });
    // At half speed a frame of 0.1 seconds counts as 0.05, so the delay of 0.25 takes five frames
    // instead of three. The checks after five and seven leave room for rounding. The game needn't
    // be started for these calls.
    clocks().setGameScale(0.5f);
    frame();
    EXPECT_EQ(called, "") << "one more frame";
    frame();
    EXPECT_EQ(called, "frame ");
    for (int i = 0; i < 3; i++) frame();
    EXPECT_EQ(called, "frame ");
    for (int i = 0; i < 2; i++) frame();
    EXPECT_EQ(called, "frame delay ");
    // The clocks are shared with other tests.
    clocks().setGameScale(1);
}
