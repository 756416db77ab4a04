/*
 * Drives actors through a scene of their own in fixed steps of 1/30 second, with drawing off. A
 * test lays ground with land(), places actors with standing() or wandering(), and lets time pass
 * in live() or within(). The destructor closes the scene, clears navigation and resets the game
 * scale, because these are reached through global functions and would carry over into the next
 * test.
 */
#pragma once

#include "engine/app/App.h"
#include "engine/nav/Navigation.h"
#include "game/actors/InteractiveObjectManager.h"
#include "game/actors/VIPActor.h"
#include "game/actors/spots/DynamicSpotController.h"
#include "game/actors/wandering/WanderingArea.h"
#include "tests/game/TestTemplate.h"

#include <gtest/gtest.h>

/// Flat land around the origin, which a test furnishes and peoples itself.
class ActorTest : public testing::Test {
protected:
    using enum UpperBodyAction;
    static constexpr float step = 1 / 30.f;

    // Must stay the first member: the manager and the roster below are made inside this scene
    // while the members are initialised.
    Object& scene = openScene();
    InteractiveObjectManager& world = Asset<Template>::find("actor-world")->make<InteractiveObjectManager>(&scene);
    Object& roster = Object::make("roster", &scene);

    ActorTest() {
        // The dice are seeded after this frame, so nothing it might draw from them shifts what a
        // test sees.
        runFrame(step, Drawing::Off);
        worldDice().reseed(7);
        dice().reseed(7);
    }
    ~ActorTest() override {
        EXPECT_EQ(faultCount(), faults_);
        scenes().close(scene.name()); // with what travelers have put down there
        navigation().clear();
        clocks().setGameScale(1);
    }

    Object& furnish(const std::string& things) {
        // Counts on across tests, not per fixture, because templates are found by name and a
        // repeated one would overwrite the earlier file.
        static int count = 0;
        return testTemplate("furniture-" + std::to_string(count++), "<object>" + things + "</object>")->make(&scene);
    }
    /// With a wandering area of group 1.
    Object& land(const std::string& things = "") {
        Object& made = furnish("<part><WalkableGround/><plane size='30 16'/></part><wander-area range='6'/>" + things);
        navigation().refresh();
        navigation().finish();
        return made;
    }
    BaseActor& traveler(int id, bool isNewbie = false) {
        const ActorPrivateData data(id);
        BaseActor& actor = BaseActor::Make(Asset<Template>::find("fox"), *data.tableData, &roster);
        actor.Init(data, isNewbie);
        actor.OnEnableInteraction();
        return actor;
    }
    /// One who joins a world that has begun, and stands there until something moves it.
    BaseActor& standing(int id, Vec3 place = {}, int group = 1, bool isNewbie = false) {
        if (!world.isInitialized()) world.PostInitialized();
        BaseActor& actor = traveler(id, isNewbie);
        world.ArrivedNavGroupActor(actor, group);
        // Set last, so that it wins over any place given on arrival.
        actor.transform().setPosition(place);
        return actor;
    }
    BaseActor& wandering(int id, Vec3 place = {}, int group = 1, bool isNewbie = false) {
        BaseActor& actor = standing(id, place, group, isNewbie);
        actor.PlayWandering();
        EXPECT_TRUE(within(1, [&] { return actor.IsWanadering(); }));
        return actor;
    }

    template <class T> T& the(const char* name) { return *scene.find(name)->get<T>(); }
    static void live(float seconds) {
        within(seconds, [] { return false; });
    }
    static bool within(float seconds, const std::function<bool()>& happens) {
        // Asks before each frame and once more at the end, so a condition that already holds costs
        // no frame and the last frame still counts. On success it is asked twice in a row, so a
        // condition with side effects must bear that.
        for (float time = 0; time < seconds && !happens(); time += step) runFrame(step, Drawing::Off);
        return happens();
    }
    static bool does(const BaseActor& actor, UpperBodyAction action) {
        // The current action counts only while a command is still queued.
        return !actor.ActionCommands().empty() && actor.CurUpperAction() == action;
    }
    static bool beginsTo(const BaseActor& actor, UpperBodyAction action, float seconds = 30) {
        return within(seconds, [&] { return does(actor, action); });
    }
    static bool wandersAgain(const BaseActor& actor, float seconds = 30) {
        return within(seconds, [&] { return actor.IsWanadering() && !actor.IsOnSpot() && !actor.InteractedSpot(); });
    }
    static float apart(const Component& a, const Component& b) {
        return distance(a.transform().position(), b.transform().position());
    }

private:
    static Object& openScene() {
        Object& opened = scenes().open("actor test");
        scenes().setActive(opened.name());
        return opened;
    }

    // Declared last, so it is read after the scene, manager and roster are made but before the
    // constructor's first frame, whose faults therefore count.
    int faults_ = faultCount();
};
