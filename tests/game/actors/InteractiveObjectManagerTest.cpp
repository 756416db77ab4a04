/*
 * Tests how the manager deals actors out to groups of land, rests those out of sight, finds gates
 * between groups and keeps wandering points up to date. The land is furnished first, since
 * PostInitialized() deals the actors by the areas it finds. Most tests then switch groups or the
 * camera and check where an actor is and whether it moves.
 */
#include "engine/store/Store.h"
#include "game/actors/spots/GateSpotController.h"
#include "game/camera/CameraManager.h"
#include "game/camera/CameraMoveController.h"
#include "game/state/LocalUserInfo.h"
#include "tests/game/actors/ActorTest.h"

using ActorWorldTest = ActorTest;

TEST_F(ActorWorldTest, SpreadsActorsByRoomAndKeepsTheIslandForItsGuests) {
    land("<wander-area group='5' range='3' position='11 0 0'/><wander-area group='99' range='3' position='-11 0 0'/>");
    for (int id = 1; id <= 20; id++) traveler(id);
    BaseActor& guest = traveler(21);
    // Has to happen before PostInitialized(), which would otherwise deal this actor out with the
    // rest.
    world.AddFixedActor(99, guest);
    world.PostInitialized();
    const float points = float(world.GetWanderingAreaList(1)[0]->WanderingPointCount());
    const float all = points + float(world.GetWanderingAreaList(5)[0]->WanderingPointCount());
    // The share follows the number of wandering points, rounded down, plus one. With 60 of 80
    // points, group 1 would get 20 * 60 / 80 + 1 = 16 actors and group 5 the other 4.
    EXPECT_EQ(world.GetNavGroupActors(1).size(), size_t(20 * points / all) + 1);
    EXPECT_EQ(world.GetNavGroupActors(1).size() + world.GetNavGroupActors(5).size(), 20u);
    EXPECT_EQ(world.GetNavGroupActors(99), std::vector{Ref(&guest)});

    world.ForceCallback(21);
    // The area of group 99 lies around x = -11 with a range of 3 and so ends at -8; beyond -7 the
    // guest has surely left it.
    EXPECT_TRUE(guest.CurNavGroupId() != 99 && guest.transform().position().x > -7);
}

TEST_F(ActorWorldTest, WhatIsNotSeenRestsAndIsDealtAnewAfterAMinute) {
    land();
    BaseActor& fox = wandering(1);
    const CameraMoveData towards{{0, 0, -20}, {0, 40, 0}, 60}, away{{0, 0, -20}, {0, 60, 0}, 60};
    // One absence on each side of a minute: after 59 seconds the actor is still at its place,
    // after 61 it has been given a new one.
    for (float absence : {59.f, 61.f}) {
        world.CheckIntersectArea(away);
        live(absence - 10);
        // Taken ten seconds before the return, to show that the actor does not move while it
        // rests.
        const Vec3 place = fox.transform().position();
        live(10);
        EXPECT_TRUE(fox.IsPausing() && fox.IsLowestLevel() && fox.transform().position() == place);
        world.CheckIntersectArea(towards);
        EXPECT_EQ(fox.transform().position() != place, absence > 60);
        EXPECT_TRUE(within(20, [&] { return fox.CurLowerState() == LowerBodyState::Moving; }));
    }
}

TEST_F(ActorWorldTest, WhoIsBesideThePictureIsLookedForAgainAfterTheCameraHasJumped) {
    land();
    BaseActor& fox = standing(1);
    CameraManager& cameras = *furnish("<world-camera/>").find<CameraManager>();
    world.StopCheckActorLOD(); // by a flight that the jump cuts short
    cameras.cameraMoveController->MoveWhaleCameraView();
    live(0.1f);
    EXPECT_FALSE(fox.IsLowestLevel());
    // Still on the ground, which reaches to x = 15, but outside the picture. The actor drops to
    // the lowest level without pausing, because its land is still in view.
    fox.transform().setPosition({14, 0, 0});
    EXPECT_TRUE(within(1, [&] { return fox.IsLowestLevel(); }));
    EXPECT_FALSE(fox.IsPausing());
}

TEST_F(ActorWorldTest, WhoWasHiddenWhileUnseenWakesWithItsLand) {
    land();
    BaseActor& fox = wandering(1);
    world.UpdateActivateNavGroup({});
    // Showing the actor again must not wake it for good or leave it stuck: it has to start moving
    // once its group becomes active.
    fox.DoHideActor(false);
    fox.DoShowActor(false);
    world.UpdateActivateNavGroup({1});
    EXPECT_TRUE(within(20, [&] { return fox.CurLowerState() == LowerBodyState::Moving; }));
}

TEST_F(ActorWorldTest, IsBuiltAnewWithTheSameActors) {
    Object& places = land("<spot-group><spot-slot does='Yoga'/></spot-group>");
    BaseActor &fox = traveler(1), &rabbit = traveler(2);
    for (int round = 0; round < 2; round++) {
        world.PostInitialized();
        live(1);
        // Two booleans that differ mean exactly one: there is a single slot, so one actor takes it
        // and the other wanders.
        EXPECT_NE(does(fox, Yoga), does(rabbit, Yoga));
        EXPECT_NE(fox.IsWanadering(), rabbit.IsWanadering());
        for (BaseActor* actor : {&fox, &rabbit}) actor->DoHideActor(false);
        world.Reset();
        // The land is switched off and on between the rounds, so its spots and areas have to
        // register again before the second PostInitialized().
        places.hide();
        places.show();
        for (BaseActor* actor : {&fox, &rabbit}) actor->DoShowActor(false);
    }
}

TEST_F(ActorWorldTest, EveryGateLeadsNearerAlsoOnLandThatFormsARing) {
    furnish("<island-gate to='5'/><island-gate group='5' to='1'/><island-gate group='5' to='11'/>"
            "<island-gate group='11' to='5'/><island-gate name='balloon' group='11' to='1'/>"
            "<island-gate name='balloonBack' to='11'/><island-gate group='11' to='17'/>");
    auto next = [&](int from, int to) {
        auto gate = world.GetNavGroupGateSpot(from, to);
        return gate ? gate->destNavGroupId : 0;
    };
    // Groups 1, 5 and 11 are joined in both directions and 17 hangs on 11 alone. The direct gate
    // to 11 needs two passages, the way through 5 three, so the shorter one wins.
    EXPECT_EQ(next(1, 17), 11);
    EXPECT_EQ(next(5, 17), 11);
    EXPECT_EQ(next(11, 17), 17);
    // No gate starts in group 17, and next() turns the missing gate into 0.
    EXPECT_EQ(next(17, 1), 0);
    scene.find("balloonBack")->hide();
    EXPECT_EQ(next(1, 17), 5) << "there is another way round";
}

TEST_F(ActorWorldTest, PointsKeepClearOfSpotsFollowTheLandAndStayRemoved) {
    scene.add<LocalUserInfo>();
    const char* spot = "<spot-slot position='3 0 3'/>";
    Object& made = land(spot);
    BaseActor& fox = wandering(1);
    auto nearest = [&](Vec3 place) {
        // Asks for the area anew at each call, so it also works after the land has been destroyed
        // and rebuilt.
        return distance(world.GetWanderingAreaList(1)[0]->GetNearestWanderingPoint(place)->GetWorldPosition(), place);
    };
    EXPECT_GE(nearest({3, 0, 3}), 1);

    // The cut is 4 wide around its center, so the nearest point left is at least 2 away. It takes
    // effect only after some frames, hence the wait.
    Object& tent = furnish("<NavigationCut center='-3 0 0' width='4' depth='4'/>");
    live(1);
    EXPECT_GE(nearest({-3, 0, 0}), 2);
    tent.destroyNow();
    live(1);
    EXPECT_LT(nearest({-3, 0, 0}), 1.5f);

    const Vec3 goal = world.GetReservedWanderingPoint(fox)->GetWorldPosition();
    // Removes the very point the actor has reserved, so the next request must give it another one
    // outside the radius.
    world.RemoveAbutmentWanderingPointsByTarget(goal, 2.5f);
    EXPECT_GE(distance(world.GetReservedWanderingPoint(fox)->GetWorldPosition(), goal), 2.5f);
    made.destroyNow();
    // The same land again: its points would return at the same places if the removal were not
    // remembered beyond the life of the area.
    land(spot);
    live(1);
    EXPECT_GE(nearest(goal), 2.5f);
    // The store outlasts the scene, so what was kept there must not reach the next test.
    store().clear();
}
