/*
 * Plays short scenes with one or a few travelers and checks who gets a spot, what they do there
 * and how they are let go. A test lays out land and spots as markup, places its actors, and lets
 * simulated time run until an awaited action begins or a limit passes. The order inside an
 * expectation counts: beginsTo, wandersAgain and within let time pass, whereas does looks at the
 * present moment, so a chain of && reads as a sequence of events.
 */
#include "game/actors/activators/SpotConditionActivator.h"
#include "game/actors/spots/ActorSpotController.h"
#include "game/actors/spots/EventSpotController.h"
#include "game/actors/spots/GateSpotController.h"
#include "game/actors/spots/SequenceSpot.h"
#include "game/actors/spots/SplineSpotEventSender.h"
#include "game/actors/spots/VIPSpotController.h"
#include "game/economy/SkillElement.h"
#include "game/framework/MessageSender.h"
#include "tests/game/actors/ActorTest.h"

class SpotsTest : public ActorTest {
protected:
    /// Group 1 lies at the origin, group 5 to its right.
    void twoLands(const std::string& things) {
        land("<wander-area group='5' place='5' range='3' position='11 0 0'/>" + things);
    }
    // Places the traveler where the spot is before asking for the action, so that no walk comes
    // first and a test can count its seconds from here.
    BaseActor& onSpot(const char* name, int id = 1) {
        ActionSpot& spot = the<ActionSpot>(name);
        BaseActor& actor = standing(id, spot.transform().position());
        spot.RequestAction(actor);
        return actor;
    }
};

TEST_F(SpotsTest, OneWhoPassesHopsOntoASeatAndMustWaitBeforeTheNextTime) {
    land("<log/><lone-spot name='perch' position='0 .44 0' pose='SittingChair' does='Reading 3; Cheering' "
         "interactionRange='9'/>");
    // The range of 9 reaches the traveler 4 away, so nobody has to send it; the seat lies .44
    // above the ground, which makes it hop up and later down again.
    ActionSpot& seat = the<ActionSpot>("perch");
    BaseActor& fox = wandering(1, {4, 0, 0});
    ASSERT_TRUE(beginsTo(fox, Reading));
    EXPECT_LT(apart(fox, seat), 0.01f);
    EXPECT_EQ(fox.CurLowerState(), LowerBodyState::SittingChair);

    BaseActor& late = standing(2, {1, 0, 1});
    // A taken seat refuses the reservation, and the refusal must leave the second traveler
    // wandering, not stuck halfway to a spot.
    EXPECT_FALSE(seat.ReserveInteraction(late));
    EXPECT_TRUE(wandersAgain(late, 1));
    // Taken out of the scene, so that it can't occupy the seat during the long wait for the first
    // traveler's next turn.
    late.DoHideActor(false);

    EXPECT_TRUE(beginsTo(fox, Cheering, 4) && wandersAgain(fox));
    live(3);
    EXPECT_NEAR(fox.transform().position().y, 0, 0.01f);
    // Together with the 3 seconds above, the two limits place the next turn between about 143 and
    // 203 seconds after the first one ended.
    EXPECT_FALSE(beginsTo(fox, Reading, 140));
    EXPECT_TRUE(beginsTo(fox, Reading, 60));
}

TEST_F(SpotsTest, WhoSitsDownOnASwingLeansWithIt) {
    land("<object rotation='12 0 5'><lone-spot name='seat' rotation='0 40 0' pose='SittingChair' "
         "does='Swing'/></object>");
    const BaseActor& fox = onSpot("seat");
    // The swing is tilted by 12 and 5 degrees, so an actor that stayed upright would reach only
    // about 0.974. The limit of 0.9999 allows less than one degree between the two.
    EXPECT_GT(dot(fox.transform().up(), the<ActionSpot>("seat").transform().up()), 0.9999f);
}

TEST_F(SpotsTest, AGroupCallsTheNearestAndSoonerWhenNobodyCame) {
    land("<spot-group name='group' coolTime='100' interactionRange='20'><spot-slot does='Dancing 5'/></spot-group>");
    auto& group = the<DynamicSpotController>("group");
    world.PostInitialized();
    live(60); // it called at 0 and 50, and does so next at 75
    BaseActor &near = wandering(1, {1, 0, 0}), &far = wandering(2, {13, 0, 0});
    // 60 and 13 make 73 seconds, just short of the call at 75; the 4 seconds granted further down
    // then reach past it.
    EXPECT_FALSE(within(13, [&] { return !group.IsEmpty(); }));
    // Both have wandered off in the meantime and are put back. The far one is now about 15.7 away,
    // still within the range of 20, so it is distance that decides and not who can be reached.
    near.transform().setPosition({1, 0, 0});
    far.Reset(), far.transform().setPosition({14, 0, 7}), far.PlayWandering();
    ASSERT_TRUE(within(4, [&] { return !group.IsEmpty(); }));
    EXPECT_EQ(group.callingActors, std::vector{Ref(&near)});
    EXPECT_TRUE(beginsTo(near, Dancing) && wandersAgain(near));
    EXPECT_FALSE(near.CheckinteractionInterval(group));
    // After a visit the full coolTime counts again. Had the group kept the shortened wait of an
    // empty one, a call would fall within these 60 seconds.
    EXPECT_FALSE(within(60, [&] { return !group.IsEmpty(); }));
}

TEST_F(SpotsTest, WhoComesAloneTakesTheFirstSlot) {
    land("<spot-group coolTime='5' interactionRange='20' interactionInterval='1'><spot-slot does='Dancing 2'/>"
         "<spot-slot count='4' position='{index} 0 2' does='Yoga 2'/></spot-group>");
    BaseActor& fox = wandering(1, {3, 0, 0});
    for (int turn = 0; turn < 3; turn++) {
        // Waits for either action, so that a wrong choice of slot ends the wait and fails on the
        // next line instead of running into the limit. Four free Yoga slots stand by in each of
        // the three turns.
        ASSERT_TRUE(within(60, [&] { return does(fox, Dancing) || does(fox, Yoga); }));
        EXPECT_TRUE(does(fox, Dancing) && wandersAgain(fox));
    }
}

TEST_F(SpotsTest, ASlotIsKeptThroughItsBranchesAndGivenBackHoweverThatEnds) {
    const std::pair<const char*, std::function<void(BaseActor&, Object&)>> endings[] = {
        {"played", [](BaseActor&, Object&) {}},
        {"reset", [](BaseActor& actor, Object&) { actor.Reset(), actor.PlayWandering(); }},
        {"branch hidden", [](BaseActor&, Object& group) { group.find("last")->hide(); }},
        {"group hidden", [](BaseActor&, Object& group) { group.hide(); }},
        {"group destroyed", [](BaseActor&, Object& group) { group.destroyNow(); }}};
    land();
    BaseActor& fox = standing(1);
    for (auto& [name, end] : endings)
        for (UpperBodyAction during : {Cheering, Yoga}) {
            SCOPED_TRACE(name);
            Object& made = furnish(
                "<spot-group name='group' interactionRange='0'><spot-slot does='Cheering'><spot-then does='Idle 1'>"
                "<spot-then name='last' position='2 0 0' does='Yoga 3'/></spot-then></spot-slot></spot-group>");
            // Held as a Ref because one of the endings destroys the group; the check after the
            // ending tests it before use.
            Ref<DynamicSpotController> group = made.find<DynamicSpotController>();
            // Reserved by hand, since a range of 0 draws nobody in.
            group->ReserveInteraction(fox);
            ASSERT_TRUE(beginsTo(fox, during));
            // Holds in the Yoga round too, when the traveler is already two branches further: the
            // group goes on expecting it until the whole chain is over.
            EXPECT_TRUE(group->Expects(fox));
            end(fox, group->object());
            EXPECT_TRUE(wandersAgain(fox, 12) && fox.object().active());
            EXPECT_FALSE(group && group->Expects(fox));
            made.destroyNow();
        }
}

TEST_F(SpotsTest, BranchesFollowTheirWeights) {
    furnish("<spot-slot name='fork'><spot-then name='rare'/><spot-then chance='3'/></spot-slot>");
    int rare = 0;
    for (int i = 0; i < 1000; i++) rare += the<SequenceSpot>("fork")._GetNextSpot()->name() == "rare";
    // A branch without a chance weighs 1, so the rare one gets 1 of 4 parts, 250 in 1000. The
    // usual spread is about 14, which makes 50 wide enough for chance and still far from the 500
    // of an even split.
    EXPECT_NEAR(rare, 250, 50);
}

// The entry with a travelerId serves that traveler, and the one without serves the others. The
// limit of 90 seconds leaves room for several calls at a coolTime of 30.
TEST_F(SpotsTest, AConditionGroupKeepsASpotForOneTraveler) {
    land("<object><ConditionSpotController spots='' coolTime='30' interactionRange='20'>"
         "<spotConditionDic travelerId='2' spot='own'/><spotConditionDic spot='any'/></ConditionSpotController>"
         "<spot-slot name='own' does='Yoga'/><spot-slot name='any' position='2 0 0' does='Reading'/></object>");
    BaseActor &fox = wandering(1), &rabbit = wandering(2);
    EXPECT_TRUE(beginsTo(rabbit, Yoga, 90) && beginsTo(fox, Reading, 90));
}

TEST_F(SpotsTest, ACarriedGroupTakesOnlyTheLastWhoWasCalled) {
    land("<object name='group'><ActorSpotController spots=''/><spot-slot position='3 0 0' does='Yoga'/></object>");
    BaseActor &fox = wandering(1), &rabbit = wandering(2);
    the<ActorSpotController>("group").CallActor(fox);
    the<ActorSpotController>("group").CallActor(rabbit);
    // The second call displaces the first. With a limit of 0 the other traveler gets no time to
    // come free: it must be wandering already when the Yoga begins.
    EXPECT_TRUE(beginsTo(rabbit, Yoga) && wandersAgain(fox, 0));
}

// Events

TEST_F(SpotsTest, AnEventTellsOnceWhenItsActorHasLeftOrWasTakenAway) {
    land("<event-spots name='event'><spot-slot does='Greeting'/><spot-slot position='2 0 0' does='Yoga "
         "2'/></event-spots>");
    auto& event = the<EventSpotController>("event");
    BaseActor& fox = wandering(1, {-3, 0, 0});
    // 0 stands for an event played to its end; the other values are the seconds after which the
    // actor is reset, early on its way or well into the event.
    for (float resetAfter : {0.f, 0.5f, 6.f}) {
        int arrived = 0, left = 0;
        event.AddSpotAnotherAction([&] { arrived++; }, [&] { left++; });
        event.DoStartEventSpotAction(fox);
        // Looked up right after the start, without any time passing: the event takes the traveler
        // out of the world's reach at once, and the last check of the round wants it back in its
        // group.
        EXPECT_FALSE(world.GetAllActor(1));
        if (resetAfter > 0) {
            live(resetAfter);
            fox.Reset();
        } else {
            // The check of left stands between Yoga and wandering on purpose: the farewell must
            // not be told while the last action is still going on.
            EXPECT_TRUE(beginsTo(fox, Greeting) && beginsTo(fox, Yoga) && left == 0 && wandersAgain(fox));
            EXPECT_EQ(arrived, 1);
        }
        // Holds for all three rounds: a reset tells of the leaving just as a normal end does, and
        // neither tells it twice.
        EXPECT_EQ(left, 1);
        EXPECT_TRUE(contains(world.GetNavGroupActors(1), &fox));
    }
}

TEST_F(SpotsTest, WhoIsWelcomedStaysOnTheLastSpotUntilThatIsOver) {
    land("<event-spots name='event'><spot-slot does='Greeting'/><spot-slot position='2 0 0' does='Yoga "
         "2'/></event-spots>");
    auto& event = the<EventSpotController>("event");
    BaseActor& fox = wandering(1, {-3, 0, 0});
    bool isWelcomed = true;
    // The condition captures the local flag by reference, so lowering the flag below is enough to
    // end the stay.
    event.StayWhile([&] { return isWelcomed; });
    event.DoStartEventSpotAction(fox);
    ASSERT_TRUE(beginsTo(fox, Yoga));
    // Yoga is set to 2 seconds, so after 12 only the condition can be what keeps the traveler on
    // the spot.
    live(12);
    EXPECT_TRUE(event.Expects(fox));
    isWelcomed = false;
    EXPECT_TRUE(wandersAgain(fox));
}

TEST_F(SpotsTest, DancersWaitForTheLast) {
    // Three slots for two dancers: the empty one must not hold up the dance, only the traveler who
    // starts 9 away may.
    land("<event-spots name='event' waitingAll='true'><spot-slot count='3' position='{index} 0 0' does='Waiting; "
         "FlowerDance 2'/></event-spots>");
    BaseActor &first = wandering(1), &last = wandering(2, {-9, 0, 0});
    the<EventSpotController>("event").DoStartEventSpotAction({&first, &last});
    ASSERT_TRUE(beginsTo(first, Waiting) && beginsTo(first, FlowerDance));
    // Asked without a wait, at the moment the first one starts to dance, so the two have to begin
    // together.
    EXPECT_TRUE(does(last, FlowerDance));
}

TEST_F(SpotsTest, PathEventsFireAcrossTheEndOfALap) {
    furnish("<spot-slot name='a'/><spot-slot name='b'/><spot-slot name='c'/><object name='path'><SplineSpotEventSender>"
            "<events splinePosition='1' type='Disable'><targetSpots value='a'/></events>"
            "<events splinePosition='.02' type='Disable'><targetSpots value='b'/></events>"
            "<events splinePosition='.5' type='Disable'><targetSpots "
            "value='c'/></events></SplineSpotEventSender></object>");
    the<SplineSpotEventSender>("path").MoveTo(0.95f);
    // The first move has passed the events at .02 and .5, so their spots are shown again. What is
    // hidden afterwards comes from the second move, which runs from .95 over the end to .05 and so
    // meets 1 and .02 but not .5.
    for (const char* name : {"b", "c"}) scene.find(name)->show();
    the<SplineSpotEventSender>("path").MoveTo(0.05f);
    EXPECT_TRUE(!scene.find("a")->shown() && !scene.find("b")->shown() && scene.find("c")->shown());
}

// Gates

TEST_F(SpotsTest, ASpotOnOtherLandIsReachedThroughTheGate) {
    twoLands("<island-gate to='5' position='6 0 0' rotation='0 90 0'/><spot-slot name='over' group='5' position='12 0 "
             "0' does='Yoga'/>");
    BaseActor& fox = wandering(1);
    the<ActionSpot>("over").RequestMovement(fox);
    ASSERT_TRUE(beginsTo(fox, LookingOut));
    // While it looks out at the gate the traveler counts as being transported; after the crossing
    // it must be listed in group 5 alone.
    EXPECT_TRUE(world.IsTransportingActor(fox));
    ASSERT_TRUE(beginsTo(fox, Yoga));
    EXPECT_EQ(world.GetNavGroupActors(5), std::vector{Ref(&fox)});
    EXPECT_TRUE(world.GetNavGroupActors(1).empty());
}

TEST_F(SpotsTest, AGateTurnsBackWhoFindsNoRoomButNoSpecialGuest) {
    twoLands("<island-gate name='gate' to='5' does='Waiting' position='6 0 0'/>");
    auto& gate = the<GateSpotController>("gate");
    std::vector<BaseActor*> queue{&standing(1), &standing(2), &standing(3), &standing(4)};
    // A reference into the world, so each change below alters how much room the gate finds on the
    // other side. The full list is kept in all, to put points back later.
    auto& points = world.GetWanderingAreaList(5)[0]->wanderingPoints;
    const auto all = std::exchange(points, {points[0]});
    // With a single point left on the far side the very first traveler is refused.
    gate.ReserveInteraction(*queue[0]);
    EXPECT_FALSE(gate.Expects(*queue[0]));

    points = {all[0], all[1]};
    // Two points let the third traveler in but not the fourth.
    for (BaseActor* actor : queue) gate.ReserveInteraction(*actor);
    EXPECT_TRUE(gate.Expects(*queue[2]) && !gate.Expects(*queue[3]));

    // No point is left at all, and still the special guest gets in: it takes the first spot, and
    // the traveler who stood there has to go.
    points.clear();
    BaseActor& vip = standing(10001);
    gate.ReserveInteraction(vip);
    EXPECT_EQ(gate.HolderOf(*gate.spots[0]), &vip);
    EXPECT_TRUE(wandersAgain(*queue[0], 2));

    // The order of these checks matters: the guest is still at the front when it is asked for, and
    // right after that the first two spots belong to the next two in line.
    EXPECT_EQ(gate.GetWaitingActor(0), &vip);
    EXPECT_EQ(gate.HolderOf(*gate.spots[0]), queue[1]);
    EXPECT_EQ(gate.HolderOf(*gate.spots[1]), queue[2]);
    queue[1]->DoHideActor(false);
    EXPECT_TRUE(within(15, [&] { return gate.spots[0]->Expects(*queue[2]); })) << "the queue moves up";
}

TEST_F(SpotsTest, ATravelerIsPutOntoTheIslandAtItsGateAndSentBack) {
    land("<wander-area group='99' area='1' range='3' position='11 0 0'/>"
         "<island-gate group='99' to='99' position='11 0 4'/>");
    BaseActor& fox = wandering(1);
    // Both groups are made active before the traveler is sent to the second one.
    world.UpdateActivateNavGroup({1, 99});
    world.ForceRecall(1, 99);
    ASSERT_TRUE(beginsTo(fox, LookingOut) && wandersAgain(fox));
    EXPECT_EQ(world.GetNavGroupActors(99), std::vector{Ref(&fox)});
    EXPECT_TRUE(world.IsReservedWanderingPoint(fox, 99));
    world.ForceCallback(1);
    // Checked without any time passing, so the way back is a jump and not a walk. The island's
    // area is centred on x 11, which makes an x below 6.5 the home side.
    EXPECT_EQ(world.GetNavGroupActors(1), std::vector{Ref(&fox)});
    EXPECT_LT(fox.transform().position().x, 6.5f);
}

TEST_F(SpotsTest, AHunterFollowsWhatMovesUntilItsActionEnds) {
    land("<object name='prey' position='4 0 0'/><spot-slot name='hide' does='Hunting 20'>"
         "<PathMovementBehavior targetAction='Hunting' destinationTransform='prey'/></spot-slot>");
    BaseActor& fox = wandering(1);
    the<ActionSpot>("hide").RequestMovement(fox);
    ASSERT_TRUE(beginsTo(fox, Hunting));
    // The first place is where the prey already stands, the second asks the hunter to follow. Two
    // waits of at most 9 seconds fit into the 20 that Hunting lasts.
    for (Vec3 place : {Vec3{4, 0, 0}, Vec3{4, 0, 3}}) {
        scene.find("prey")->transform().setPosition(place);
        EXPECT_TRUE(within(9, [&] { return BaseActor::CalcDistance(fox.transform().position(), place) < 0.2f; }));
    }
    EXPECT_TRUE(wandersAgain(fox));
}

TEST_F(SpotsTest, AQueueCallsItsOwnAndEveryoneGetsToItsFront) {
    land("<object name='queue'><TravelSpot spots='' destinations='front' interactionRange='20'/>"
         "<object name='front'><spot-slot does='Eating 8'/></object>"
         "<spot-slot position='0 0 -1' does='Waiting 1'/></object>");
    BaseActor &fox = wandering(1, {3, 0, 0}), &other = wandering(2, {-3, 0, 0});
    the<TravelSpot>("queue").CallActors();
    ASSERT_TRUE(within(30, [&] { return does(fox, Eating) || does(other, Eating); }));
    // Either traveler may win the race to the front, so the second is picked only once one of them
    // eats. The front has a single slot, which makes the other one wait its turn.
    BaseActor& second = does(fox, Eating) ? other : fox;
    EXPECT_TRUE(beginsTo(second, Waiting) && beginsTo(second, Eating) && wandersAgain(second));
}

TEST_F(SpotsTest, ALureBringsTravelersOverInTheCarrier) {
    land("<part position='0 2 40'><WalkableGround/><plane size='12 12'/><wander-area group='11' range='4'/></part>"
         "<carrier start='0 2 35' startTurn='180' end='0 0 7' seconds='5'/><lure from='11'/>");
    BaseActor& fox = wandering(1, {0, 2, 40}, 11);
    ASSERT_TRUE(beginsTo(fox, Riding, 90));
    // The ride starts at a height of 2 and ends at 0, so a height above 5 shows that the traveler
    // is carried in an arc and not along a straight line.
    EXPECT_TRUE(within(12, [&] { return fox.transform().position().y > 5; }));
    ASSERT_TRUE(wandersAgain(fox));
    EXPECT_EQ(fox.CurNavGroupId(), 1);
    live(3);
    EXPECT_NEAR(fox.transform().position().y, 0, 0.01f);
    EXPECT_EQ(fox.passErrCount, 0);
}

// Special guests

TEST_F(SpotsTest, ASpecialGuestBeginsOnItsStartSpotToursItsOwnAndComesWhenCalled) {
    land("<vip-spots vip='10001' isStartSpot='true'><spot-slot does='Teatime 2'/></vip-spots>"
         "<vip-spot vip='10001' position='3 0 0' does='Yoga 2'/><vip-spot vip='10001' position='-3 0 0' does='Reading "
         "2'/>"
         "<vip-spots count='3' name='own{index}' vip='10001'><spot-slot position='{index} 0 3' does='Dancing "
         "2'/></vip-spots>");
    BaseActor& vip = traveler(10001);
    world.PostInitialized();
    // Asked without a wait: the guest has to be on its start spot as soon as the world is
    // initialized. Its tour then alternates between the two single spots.
    EXPECT_TRUE(does(vip, Teatime));
    EXPECT_TRUE(beginsTo(vip, Yoga) && beginsTo(vip, Reading, 12) && beginsTo(vip, Yoga, 12));

    // Calls pile up while the guest is busy, one of them a repetition. Then own1 vanishes before
    // its turn and must be skipped, and own2 vanishes under the guest, which has to find back to
    // its tour.
    for (const char* name : {"own0", "own0", "own1", "own2"})
        the<BaseSpot>(name).RecvSpotEvent(SpotEventType::CallActors);
    ASSERT_TRUE(beginsTo(vip, Dancing));
    scene.find("own1")->destroyNow();
    EXPECT_TRUE(within(10, [&] { return vip.object().isBelow(*scene.find("own2")); }));
    scene.find("own2")->destroyNow();
    EXPECT_TRUE(beginsTo(vip, Yoga));
}

TEST_F(SpotsTest, ASpecialGuestWithASingleSpotStaysThere) {
    land("<vip-spot name='own' vip='10001' does='Yoga 2; Cheering'/>");
    BaseActor& vip = wandering(10001);
    ASSERT_TRUE(beginsTo(vip, Yoga, 60));
    // With no other spot to tour, the list of actions starts over in place; the distance at the
    // end shows that the guest has not walked off between rounds.
    for (int turn = 0; turn < 2; turn++) EXPECT_TRUE(beginsTo(vip, Cheering, 5) && beginsTo(vip, Yoga, 5));
    EXPECT_LT(apart(vip, the<BaseSpot>("own")), 0.1f);
}

TEST_F(SpotsTest, ASpecialGuestIsMetOnlyAfterItsPause) {
    land();
    BaseActor &vip = wandering(10001), &fox = standing(1);
    auto isOffered = [&] {
        // The guest keeps walking, so the traveler is moved beside it for each look; otherwise
        // distance and not the pause could explain a missing offer.
        fox.transform().setPosition(vip.transform().position() + Vec3{1, 0, 0});
        return world.CheckIntersection(fox) == &vip;
    };
    // No offer in 40 seconds and one within the next 10: the pause ends between 40 and 50.
    EXPECT_FALSE(within(40, isOffered));
    ASSERT_TRUE(within(10, isOffered));
    vip.RequestMovement(fox);
    EXPECT_TRUE(beginsTo(vip, Welcoming) && does(fox, Greeting));
    EXPECT_TRUE(wandersAgain(vip) && wandersAgain(fox));
}

// Behaviors

TEST_F(SpotsTest, BehaviorsMoveTheActorAndLeaveItAtTheirEnd) {
    // The point is where the actor must be about one second into the 2 seconds of Jumping. The
    // teleport has a delay of .5 and is at the goal by then, and a jump of height 4 is only 2 high
    // at the middle.
    const std::tuple<const char*, Vec3> moves[] = {
        {"<BezierMovementBehavior targetAction='Jumping' destinationPivot='goal'/>", {2, 1, 0}},
        {"<ForwardMovementBehavior targetAction='Jumping' destinationPivot='goal' height='0'/>", {2, 0, 0}},
        {"<JumpMovementBehavior targetAction='Jumping' destinationPivot='goal' height='4'/>", {2, 2, 0}},
        {"<TeleportMovementBehavior targetAction='Jumping' destinationPivot='goal' delay='.5'/>", {4, 0, 0}},
        {"<SplinePathMovementBehavior targetAction='Jumping' path='way'/>", {2, 0, 0}}};
    land();
    for (auto [behavior, halfWay] : moves) {
        SCOPED_TRACE(behavior);
        Object& made = furnish(std::string("<spot-slot name='spot' does='Jumping 2; Yoga'>") + behavior +
                               "</spot-slot><object name='goal' position='4 0 0'/><object "
                               "name='way'><BezierSpline><_groupList pointList='4 0 0'/></BezierSpline></object>");
        BaseActor& fox = onSpot("spot");
        live(1 - step);
        EXPECT_LT(distance(fox.transform().position(), halfWay), 0.15f);
        // Cuts the jump short at half time. The behavior must still put the actor at its goal, 4
        // along x, before Yoga goes on.
        fox.ForceNextAction();
        live(0.5f);
        EXPECT_LT(distance(fox.transform().position(), Vec3{4, 0, 0}), 0.01f);
        // Cleared away because the next round uses the same traveler id and the same names again.
        fox.object().destroyNow();
        made.destroyNow();
    }
}

TEST_F(SpotsTest, BehaviorsEndAWait) {
    // Waiting has no length here, so only the behavior can end it; the number is the game time in
    // seconds after which that should happen. The second behavior sends its event to the very spot
    // it belongs to.
    const std::pair<const char*, float> ends[] = {
        {"<WaitingBreakBehavior targetAction='Waiting' maxWaitingTime='3'/>", 3},
        {"<SendSpotEventBehavior targetAction='Waiting' targetSpot='spot' spotEvent='EndLoopAction' delay='1'/>", 1}};
    land();
    for (auto [behavior, seconds] : ends) {
        Object& made = furnish(std::string("<spot-slot name='spot' does='Waiting'>") + behavior + "</spot-slot>");
        const double start = clocks().game();
        BaseActor& fox = onSpot("spot");
        EXPECT_TRUE(wandersAgain(fox) && the<ActionSpot>("spot").IsInteractable()) << behavior;
        EXPECT_NEAR(clocks().game() - start, seconds, 0.3) << behavior;
        made.destroyNow();
    }
}

// Activators

TEST_F(SpotsTest, ActivatorsSwitchSpotsAsTheirConditionsChange) {
    // Takes a tag name with its attributes but without brackets, and returns the object that holds
    // the activator together with its own spot. All spots share one name, so isOn searches below
    // that object and not in the whole scene.
    auto switched = [&](const std::string& activator) -> Object& {
        return furnish("<" + activator + "/><object name='targetSpots'><spot-slot name='spot'/></object>");
    };
    auto isOn = [](Object& made) { return made.find("spot")->shown(); };
    land();

    Object& late = switched("SpotConditionActivator condition='Delay' delay='1'");
    Object& visited = switched("SpotConditionActivator condition='VisitActor' targetId='2'");
    Object& lonely = switched("SpotConditionActivator condition='VisitActor' targetId='2' isActiveCheck='false'");
    Object& skilled = switched("SpotConditionActivator condition='SkillActivating' targetSkillId='16' duration='3'");
    Object& grown = switched("LandMarkConditionActivator condition='None' conditionLevel='3' targetSkillId='1'");
    // Before traveler 2 exists only the activator with isActiveCheck='false' is on, as it turns
    // the condition round.
    EXPECT_TRUE(isOn(lonely));
    EXPECT_FALSE(isOn(late) || isOn(visited) || isOn(skilled) || isOn(grown));

    standing(2);
    // The activators learn of a change through messages, so the arrival is followed by one, as is
    // the new level further down.
    MessageSender::Instance().TravelersChange();
    auto skill = std::make_shared<SkillElement>();
    skill->skillId = 16;
    // Whatever its name suggests, this message is what turns the spot for skill 16 on.
    MessageSender::Instance().DeactiveUseSkill(skill);
    // Two seconds are past the delay of 1 but within the duration of 3; two more make 4 and end
    // the latter.
    live(2);
    EXPECT_TRUE(isOn(late) && isOn(visited) && isOn(skilled) && !isOn(lonely));
    live(2);
    EXPECT_FALSE(isOn(skilled));

    grown.get<LandMarkConditionActivator>()->SetLevel(3);
    MessageSender::Instance().UpdateVisitingInfo();
    EXPECT_TRUE(isOn(grown));

    Object& nightly =
        switched("SpotConditionActivator condition='DayTime' conditionOperator='GreatEqual' targetDayTime='.5'");
    // One time below the limit and one exactly on it, since GreatEqual includes the limit itself.
    // 0.5 has an exact float value, so comparing with == is sound.
    for (float time : {0.4f, 0.5f}) {
        nightly.get<SpotConditionActivator>()->UpdateDayTime(time);
        EXPECT_EQ(isOn(nightly), time == 0.5f);
    }
}
