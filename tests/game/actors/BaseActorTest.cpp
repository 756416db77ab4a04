/*
 * Puts single actors through walking, queued actions, meetings and the wearing of parts. A test
 * pushes move or action commands, runs frames until the queue empties or an expected action shows,
 * and then checks what is left behind. ActorPartsTest adds an actor on ready ground and builds
 * accessories from a string of fields. The waits are tuned to the lengths of actions, so changing
 * a duration in one place usually means changing the waits after it.
 */
#include "game/actors/Sidestep.h"
#include "game/actors/models/DecoPreviewAction.h"
#include "game/actors/models/MiniGameActor.h"
#include "game/actors/models/PreviewActor.h"
#include "game/actors/parts/AccessoryPart.h"
#include "game/camera/TargetViewController.h"
#include "game/economy/SkillElement.h"
#include "game/framework/MessageSender.h"
#include "tests/game/actors/ActorTest.h"

TEST_F(ActorTest, WalksThereNoFasterThanItCanAndTurns) {
    land();
    BaseActor& fox = standing(1, {-4, 0, 0});
    const MoveCommand move{.position = {4, 0, 1}, .direction = {0, 0, -1}, .arrivedState = LowerBodyState::Lying};
    fox.PushMoveCommnad(move);
    live(2);
    // live() counts its own steps, not game time, so frames go on running while the actor has to
    // stand still.
    clocks().setGameScale(0);
    const Vec3 frozen = fox.transform().position();
    live(1);
    EXPECT_EQ(fox.transform().position(), frozen);
    clocks().setGameScale(1);

    Vec3 before = frozen;
    ASSERT_TRUE(within(12, [&] {
        // std::exchange returns the place seen at the last check and stores the present one, so
        // each distance is the walk of one frame. At a speed of 1.5 that allows .05, plus one
        // percent for rounding.
        EXPECT_LE(distance(std::exchange(before, fox.transform().position()), fox.transform().position()),
                  fox.PrivateData().statData->speed * step * 1.01f);
        return fox.MoveCommands().empty();
    }));
    EXPECT_TRUE(fox.CheckArrival(move));
    EXPECT_EQ(fox.CurLowerState(), LowerBodyState::Lying);
}

TEST_F(ActorTest, GivesUpWhatItCannotReachAndFreesItsSlot) {
    // The ground of land() ends 8 from the origin on this axis and the patch begins at 28, so no
    // path leads to the slot although it has ground below it.
    land("<part position='0 0 30'><WalkableGround/><plane size='4 4'/></part>"
         "<spot-group name='group' interactionRange='0'><spot-slot name='slot' position='0 0 30'/></spot-group>");
    BaseActor& fox = standing(1);
    the<DynamicSpotController>("group").ReserveInteraction(fox);
    EXPECT_TRUE(wandersAgain(fox, 2));
    EXPECT_EQ(fox.passErrCount, 1);
    EXPECT_FALSE(the<DynamicSpotController>("group").Expects(fox));
}

TEST_F(ActorTest, DropsAMoveWithAllBelowIt) {
    land("<spot-slot name='a' position='3 0 0'/><spot-slot name='b' position='4 0 0'/><spot-slot name='c' position='5 "
         "0 0'/>");
    BaseActor& fox = standing(1);
    // Later requests go on top of earlier ones, which leaves c above b above a.
    for (const char* name : {"a", "b", "c"}) the<ActionSpot>(name).RequestMovement(fox);
    fox.RemoveTargetMoveCommand(the<ActionSpot>("b"));
    // Removing b has already taken a along, so this call finds nothing to remove and must leave c
    // alone.
    fox.RemoveTargetMoveCommand(the<ActionSpot>("a"));
    ASSERT_EQ(fox.MoveCommands().size(), 1u);
    EXPECT_EQ(fox.MoveCommands()[0].subject.as<ActionSpot>(), &the<ActionSpot>("c"));
}

/// An action without a state, or one that keeps its prop, would show only at one spot of one place.
TEST_F(ActorTest, EveryActionEndsAndLeavesNothingInItsHands) {
    land();
    BaseActor& fox = standing(1);
    for (const auto& action : enumType(Idle).members()) {
        const ActionCommand command{UpperBodyAction(action.value), 0.4f};
        if (contains(std::vector{Finding, Jumping, Story, EStory}, command.action)) continue; // ended by others
        // Clears what the previous action left, so that a failure is reported under the name of
        // the action that caused it.
        fox.Reset();
        fox.PushActionCommand(command);
        EXPECT_TRUE(within(6, [&] { return fox.ActionCommands().empty(); })) << action.name;
        // Looks for a part anywhere below the actor, not just in its hands. SkippingStones alone
        // may still have one at this point.
        EXPECT_FALSE(fox.object().find<AttachPart>() && command.action != SkippingStones) << action.name;
    }
}

TEST_F(ActorTest, AnActionThatIsSkippedStopsPlaying) {
    land();
    BaseActor& fox = standing(1);
    fox.PushActionCommand({Fishing});
    live(1);
    // Proves that the rod was there; without this, its absence after the skip would show nothing.
    ASSERT_TRUE(fox.GetActionPart(AttachPivotType::RightHand));
    fox.ForceNextAction();
    live(0.2f);
    EXPECT_FALSE(fox.GetActionPart(AttachPivotType::RightHand));
}

TEST_F(ActorTest, GreetsANewcomerOnce) {
    land();
    BaseActor &fox = wandering(1), &old = wandering(2), &newbie = wandering(3, {3, 0, 0}, 1, true);
    // Between two who are both not new, the check refuses from the start. After the greeting it
    // must refuse the newcomer as well, which is what makes it happen once.
    EXPECT_FALSE(fox.CheckinteractionInterval(old));
    // Takes the third actor out of the way, so that the newcomer can only be greeted by the one
    // under test.
    old.DoHideActor(false);
    // They meet in the course of their wandering, hence the long limit; the wait ends as soon as
    // the greeting begins.
    ASSERT_TRUE(beginsTo(fox, Greeting, 600));
    EXPECT_TRUE(does(newbie, Greeting));
    live(1);
    // Two who face each other look in opposite directions, so one forward and the other's reversed
    // forward give 1. The limit of .9 allows about 26 degrees.
    EXPECT_GT(dot(fox.transform().forward(), -newbie.transform().forward()), 0.9f);
    EXPECT_TRUE(wandersAgain(fox, 5) && wandersAgain(newbie, 5));
    EXPECT_FALSE(fox.CheckinteractionInterval(newbie));
}

TEST_F(ActorTest, NobodyWaitsForOneWhoWasTakenAway) {
    land();
    BaseActor &fox = wandering(1, {-5, 0, 0}), &newbie = wandering(3, {3, 0, 0}, 1, true);
    // As with a spot, the argument is the one who walks: the fox sets out and the newcomer is left
    // waiting for it.
    newbie.RequestMovement(fox);
    live(1);
    fox.object().destroyNow();
    EXPECT_TRUE(wandersAgain(newbie, 2));
}

TEST_F(ActorTest, ReactsToAGiftAndToItsOwnSkillOnly) {
    land();
    BaseActor& fox = wandering(1);
    fox.StartFeedMaterial(10001);
    EXPECT_FALSE(fox.IsWanadering());
    EXPECT_TRUE(wandersAgain(fox, 4));
    EXPECT_TRUE(fox.head->find<AttachObject>()) << "hearts";

    auto skill = std::make_shared<SkillElement>();
    // Both owners carry the number 1, which is also the id of the fox, so only the kind of owner
    // can tell them apart. The landmark comes first because the fox must still be wandering when
    // it is checked.
    for (auto owner : {DefsValue::E_SkillOwner::LandMark, DefsValue::E_SkillOwner::Actor}) {
        skill->SetOwner(owner, 1);
        MessageSender::Instance().DeactiveUseSkill(skill);
        EXPECT_EQ(fox.IsWanadering(), owner == DefsValue::E_SkillOwner::LandMark);
    }
    EXPECT_TRUE(wandersAgain(fox, 4));
}

TEST_F(ActorTest, PassesOthersAtTheirSide) {
    land();
    // The bear sits on the straight line between the other two, so the fox has to get round one
    // who rests and one who comes towards it.
    BaseActor &fox = standing(1, {-3, 0, 0}), &rabbit = standing(2, {3, 0, 0}), &bear = standing(3, {-1.5f, 0, 0});
    bear.UpdateLowerState(LowerBodyState::SittingGround);
    // Sends both to opposite ends and returns the smallest distance the fox had to either of the
    // others. It always runs the full ten seconds, so the next call starts from where they have
    // arrived.
    auto nearestOnTheWay = [&](float end) {
        fox.PushMoveCommnad({.position = {end, 0, 0}, .stayDirection = true});
        rabbit.PushMoveCommnad({.position = {-end, 0, 0}, .stayDirection = true});
        float least = 10;
        within(10, [&] {
            least = std::min({least, apart(*fox.sidestep, *rabbit.sidestep), apart(*fox.sidestep, *bear.sidestep)});
            return false;
        });
        return least;
    };
    EXPECT_GT(nearestOnTheWay(5), 0.6f);

    TargetViewController& view = *furnish("<world-camera/>").find<TargetViewController>();
    view.targetData.target = &fox.object();
    view.targetActor = &fox;
    // The same passage in the other direction, now with the camera following the fox; the distance
    // kept must not depend on that.
    EXPECT_GT(nearestOnTheWay(-5), 0.6f) << "seen closely";
}

class ActorPartsTest : public ActorTest {
protected:
    using enum AttachPivotType;
    // The comma makes the ground come first. The constructor of ActorTest has finished by then, so
    // scene and world are ready.
    BaseActor& fox = (land(), standing(1));

    AccessoryPart& wear(const std::string& fields) {
        AccessoryPart& part = *furnish("<AccessoryPart " + fields + "/>").get<AccessoryPart>();
        part.AttachActor(fox);
        return part;
    }
};

TEST_F(ActorPartsTest, CoverEachOtherAndItsOwnBelongings) {
    wear("pivot='Neck' overlapedParts='Head'");
    // Put on after the collar and still hidden: an overlap also applies to what arrives later.
    AccessoryPart& hat = wear("pivot='Head'");
    EXPECT_FALSE(hat.object().shown());
    EXPECT_FALSE(fox.neck->child("ownNeck")->shown());
    fox.DetachAccessory(Neck, true);
    EXPECT_TRUE(hat.object().shown());
    EXPECT_TRUE(fox.neck->child("ownNeck")->shown());

    // An action may cover an accessory just as another accessory does, but only while it lasts,
    // here one second.
    fox.PushActionCommand({Soaking, 1});
    EXPECT_TRUE(within(1, [&] { return !hat.object().shown(); })) << "under the towel";
    EXPECT_TRUE(within(2, [&] { return hat.object().shown(); }));
}

TEST_F(ActorPartsTest, AnInstantOneGoesByItselfAlsoUnderAnother) {
    // Held by Ref, not by reference, because the parts destroy themselves and the Ref then turns
    // empty. After two seconds the first is gone although it was covered, and after four the
    // second is gone too.
    Ref<AccessoryPart> first = &wear("pivot='Eye' isInstantAccessoryPart='true' despawnTime='1'");
    Ref<AccessoryPart> second = &wear("pivot='Eye' isInstantAccessoryPart='true' despawnTime='3'");
    EXPECT_FALSE(first->object().shown());
    live(2);
    EXPECT_TRUE(!first && second);
    live(2);
    EXPECT_FALSE(second);
}

TEST_F(ActorPartsTest, MoveWithWhoHoldsThem) {
    // The three waits below take at most 1 + 3 + 2 = 6 seconds, the length of the action. The tip
    // must stay still for three seconds after it appears and bend by more than 8 degrees in the
    // two that follow.
    fox.PushActionCommand({Fishing, 6});
    auto tip = [&] { return fox.rightHand->find("rodTip"); };
    ASSERT_TRUE(within(1, [&] { return bool(tip()); }));
    EXPECT_FALSE(within(3, [&] { return tip()->transform().localAngles() != Vec3{}; }));
    EXPECT_TRUE(within(2, [&] { return tip()->transform().localAngles().x > 8; })) << "a bite";
    fox.ResetAnimation();

    Object& machine = furnish("<AccessoryPart pivot='Back'/><flying-machine/>");
    machine.get<AccessoryPart>()->AttachActor(fox);
    const Transform& wheel = machine.find("wheel")->transform();
    live(1);
    EXPECT_EQ(wheel.localAngles(), Vec3{});
    fox.PushMoveCommnad({.position = {5, 0, 0}});
    EXPECT_TRUE(within(3, [&] { return wheel.localAngles().z > 90; }));
}

TEST_F(ActorPartsTest, ALanternFliesOffAndASeedlingStaysForOthers) {
    fox.PushActionCommand({FlyingAway});
    live(1);
    // Fetched while the hand still holds it, since the next action brings a part of its own and
    // the lantern could no longer be reached this way.
    Ref<AttachPart> lantern = fox.GetActionPart(RightHand);
    fox.PushActionCommand({Planting});
    live(4.2f);
    Ref<AttachPart> seedling = fox.GetActionPart(RightHand);
    live(4);
    EXPECT_GT(lantern->transform().position().y, 4);
    // The planting is over by now, yet the seedling stands on the ground and offers a spot that
    // the actor can be sent to.
    EXPECT_NEAR(seedling->transform().position().y, 0, 0.01f);

    seedling->object().find<ActionSpot>()->RequestMovement(fox);
    ASSERT_TRUE(beginsTo(fox, Smelling));
    // Taken away in the midst of the smelling, so the actor has to let go of a spot that vanishes
    // under it.
    seedling->Despawn();
    EXPECT_TRUE(wandersAgain(fox, 1));
    EXPECT_TRUE(within(6, [&] { return !lantern->object().shown(); }));
}

TEST_F(ActorPartsTest, ASeedlingMakesRoomForTheNextAtItsPlace) {
    auto plant = [&](Vec3 place) {
        fox.transform().setPosition(place);
        fox.PushActionCommand({Planting});
        // After one second the seedling is in the hand and can be fetched; the other seven let the
        // planting finish.
        live(1);
        Ref<AttachPart> seedling = fox.GetActionPart(RightHand);
        live(7);
        return seedling;
    };
    const Ref<AttachPart> first = plant({}), aside = plant({2, 0, 0});
    EXPECT_TRUE(first->object().shown());
    // Planted where the first one stands, which makes that one disappear, while the one 2 units
    // aside stays.
    const Ref<AttachPart> second = plant({});
    EXPECT_FALSE(first->object().shown());
    EXPECT_TRUE(aside->object().shown() && second->object().shown());
}

TEST_F(ActorPartsTest, ModelsOnlyPlayAndWearCopies) {
    wear("pivot='Head'");
    auto& preview = Asset<Template>::find("fox")->make(&scene).add<PreviewActor>();
    Object& sparks = Object::make("sparks", &scene);
    preview.hideObject = {&sparks};
    preview.Init();
    // The second round must replace what the first put on, or the count below would find two hats.
    for (int i = 0; i < 2; i++) {
        preview.SetEquipedAcc(fox);
        preview.PlayAnimation("Fishing");
        live(1.5f);
    }
    EXPECT_EQ(preview.object().findAll<AttachPart>().size(), 1u) << "one hat and no rod";
    EXPECT_TRUE(sparks.shown());
    // The sparks still show 1.5 seconds after the last start of the animation and are gone by 2.5
    // seconds after it.
    live(1);
    EXPECT_FALSE(sparks.shown());
    preview.DetachAccessory(Head);
    EXPECT_FALSE(preview.object().find<AttachPart>());
}

TEST_F(ActorTest, AStageShowsOnePerformerWhoGoesRoundItsPath) {
    auto& stage =
        *furnish("<DecoPreviewAction actorActionTrigger='Dancing' attachObj='cup' pathMoveOn='true' pathDuration='4'/>"
                 "<object name='startPosTr'/><object name='path'><BezierSpline><_groupList pointList='4 0 "
                 "0'/></BezierSpline></object>")
             .get<DecoPreviewAction>();
    // Ending before anything was shown must do no harm, and showing twice in a row must leave a
    // single performer.
    stage.EndDecoAction();
    stage.ShowDecoAction();
    stage.ShowDecoAction();
    ASSERT_EQ(stage.object().findAll<MiniGameActor>().size(), 1u);
    MiniGameActor& performer = *stage.object().find<MiniGameActor>();
    live(0.2f);
    EXPECT_EQ(performer.animator->state(2)->name(), "Dancing");
    // The path is 4 long and takes 4 seconds, so each call moves the performer by 1.5. After 1.5
    // and 3 the next would be 4.5, past the end, so it starts again at 0 and the surplus is
    // dropped. The frames run by live() do not move it along the path.
    for (float x : {1.5f, 3.f, 0.f, 1.5f}) {
        stage.Execute(1.5f);
        EXPECT_NEAR(performer.transform().position().x, x, 0.05f);
    }
    stage.EndDecoAction();
    EXPECT_FALSE(stage.object().find<MiniGameActor>());
}
