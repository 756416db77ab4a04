/*
 * Checks the camera that goes to a target, follows it and comes back. A tap, or a call to
 * StartTargetView, begins the flight; StopTargetView leads back to the home that the camera
 * manager keeps, which flights and SetHome can change in between. The fixture makes two travelers,
 * sets a mode that lets a tap reach them and shortens the flights, so most tests need to wait only
 * a few frames. Some tests lengthen a flight again to look at what happens on the way.
 */
#include "engine/net/Transfer.h"
#include "engine/physics/SphereCollider.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "game/actors/AstarAI.h"
#include "game/actors/BaseActor.h"
#include "game/camera/CameraMoveController.h"
#include "game/camera/DecoModeCamera.h"
#include "game/camera/TargetViewCamera.h"
#include "game/camera/TouchManager.h"
#include "game/economy/MoneyDataController.h"
#include "game/state/LocalUserInfo.h"
#include "tests/game/camera/CameraTest.h"

namespace {

/// Two travelers on a friend's island, where a tap leads straight to them.
class TargetViewTest : public CameraTest {
protected:
    TargetViewTest() {
        world.add<LocalUserInfo>();
        world.add<MoneyDataController>();
        setOnline(false);
        playIn("VisitFriend");
        // Flights of 0.2 seconds take 12 frames, so the usual wait of 20 frames outlasts them.
        view.normalTargetChangeTime = view.normalTargetStopChangeTime = 0.2f;
        frame();
    }
    // Being online is a state outside this world, so it is put back for other tests.
    ~TargetViewTest() override { setOnline(true); }

    /// Without the screens of that mode.
    static void playIn(const std::string& mode) {
        // The manager of the mode before goes at once and not at the end of a frame, so that the
        // new one does not start beside it.
        if (auto game = GamePlayManager::Instance()) game->object().destroyNow();
        testTemplate("play-" + mode, "<object><GamePlayManager _playMode='" + mode + "'/></object>")
            ->make<GamePlayManager>()
            .StartGame();
    }
    Object& traveler(Vec3 position) {
        Object& made = Object::make("traveler", &world);
        made.transform().setPosition(position);
        made.add<Pebblestone::Actor::BaseActor>();
        made.add<AstarAI>();
        made.add<SphereCollider>();
        return made;
    }
    Vec2 pixelOf(const Object& thing) const { return camera.toScreen(thing.transform().position()).xy(); }
    // Goes from down to up in a single move, with one frame for each phase, so the two pixels can
    // lie on different things.
    void tap(Vec2 down, Vec2 up) {
        touchAt(down, Touch::Phase::Began);
        frame();
        touchAt(up, Touch::Phase::Moved);
        frame();
        touchAt(up, Touch::Phase::Ended);
        frame();
    }

    TargetViewController& view = *cameras.targetViewController;
    Object &here = traveler({0, 0, 0}), &there = traveler({4, 0, 3});
};

} // namespace

TEST_F(TargetViewTest, HastyTapsOnWhatAScreenClosesWithAreForNobodyBehindIt) {
    Object& screen = Object::make("screen", &world);
    screen.add<Canvas>();
    Object& cross = Object::make("cross", &screen);
    cross.add<Graphic>();
    cross.add<Button>().click.add([&screen] { screen.hide(); });
    const Vec2 place = pixelOf(here);
    cross.transform().setPosition({place, 0});
    frame();
    // The first tap hides the screen, and the other two fall on the traveler that stood behind the
    // button. They come too soon after it to count; the tap half a second after the last of them
    // does.
    for (int taps = 0; taps < 3; taps++) {
        tap(place, place);
        frame(10);
    }
    EXPECT_FALSE(screen.active());
    EXPECT_FALSE(view.IsTargetView());
    frame(20);
    tap(place, place);
    EXPECT_TRUE(view.IsTargetView());
}

TEST_F(TargetViewTest, ATapCountsWhereItBeganAndADragIsNone) {
    const Vec2 first = pixelOf(here), second = pixelOf(there), nobody{100, 100};
    for (auto [down, up] : {std::pair{first, second}, {first, nobody}, {nobody, first}}) {
        tap(down, up);
        EXPECT_FALSE(view.IsTargetView());
        // Each of these taps may have dragged the land, so the camera goes back to its first pose.
        // Otherwise the pixels taken before the loop would no longer lie on the travelers.
        cameras.ChangeCamera(CameraStateType::Normal, cameras.GetOriginDataByDefaultCamera());
    }
    touchAt(first, Touch::Phase::Began); // the land goes along, so that it ends on the same traveler
    frame();
    touchAt(first + Vec2{80, 0}, Touch::Phase::Moved);
    frame(2);
    touchAt(first + Vec2{80, 0}, Touch::Phase::Ended);
    frame();
    EXPECT_FALSE(view.IsTargetView());
    cameras.ChangeCamera(CameraStateType::Normal, cameras.GetOriginDataByDefaultCamera());
    frame();
    tap(first, first);
    EXPECT_EQ(view.targetData.target, &here);
    EXPECT_TRUE(cameras.bokehFeature->enabled());
}

TEST_F(TargetViewTest, FollowsATravelerAndReturnsToWhereItWas) {
    const Vec3 before = camera.transform().position();
    view.StartTargetView(TargetViewTargetType::Traveler, here, {});
    // The target moves after the flight has begun, so it comes to the middle only if the camera
    // aims at where it is now.
    here.transform().setPosition({2, 0, 1});
    frame(20);
    auto seenAt = [&](const Object& thing) { return distance(pixelOf(thing), middle); };
    EXPECT_EQ(mode(), CameraStateType::TargetView);
    EXPECT_LT(seenAt(here), 2);

    view.StartTargetView(TargetViewTargetType::Traveler, there, {});
    frame(20);
    EXPECT_LT(seenAt(there), 2);
    // Losing its target does not end the view: the camera stays in this state until something else
    // is asked of it.
    there.destroyNow();
    frame(5);
    EXPECT_EQ(mode(), CameraStateType::TargetView) << "where it was last";

    // By now the camera has gone from one target to the next. Stopping has to lead to the pose
    // before the first of them, not to the one before the last.
    view.StartTargetView(TargetViewTargetType::Traveler, here, {});
    frame(5);
    view.StopTargetView();
    frame(20);
    EXPECT_EQ(mode(), CameraStateType::Normal);
    EXPECT_LT(distance(camera.transform().position(), before), 0.01f);
}

TEST_F(TargetViewTest, HomeIsWhereThePlayerWasGoingOrWhatIsNew) {
    auto comesHome = [&] {
        view.StopTargetView();
        cameras.SetCameraView(CameraViewType::Normal);
        frame(130);
        EXPECT_EQ(mode(), CameraStateType::Normal);
        EXPECT_TRUE(cameras.CurrentCamera()->IsTouchMoveOn());
        return place();
    };
    // The flight is cut off on its way, and home is the place it was heading for, not the point
    // where it was interrupted.
    cameras.cameraMoveController->NormalCameraMove({3, 0, -30});
    frame(3); // half-way
    view.StartTargetView(TargetViewTargetType::Traveler, here, {});
    frame(20);
    EXPECT_LT(distance(comesHome(), {3, -30}), 0.01f);

    view.StartTargetView(TargetViewTargetType::LandMark, there, {});
    // A home set while a target is in view replaces the one that was kept when the view began.
    cameras.SetHome({{-5, 0, -28}});
    EXPECT_LT(distance(comesHome(), {-5, -28}), 0.01f);

    cameras.SetCameraView(CameraViewType::Menu);
    cameras.cameraMoveController->MoveCameraByZoomDistance({4, 0, 3}, CameraViewType::Normal, 12, 40);
    // Home is given here by the ground to look at and not by a pose, so the test compares what the
    // middle of the display shows.
    cameras.SetHomeAbove({4, 0, 3});
    comesHome();
    EXPECT_LT(distance(groundAt(middle), {4, 3}), 3) << "what was looked up in the menu";
}

TEST_F(TargetViewTest, ANewFlightEndsTheOneBefore) {
    CameraMoveController& flights = *cameras.cameraMoveController;
    bool hasArrived = false;
    flights.MoveCameraByFixingPosition({{0, 50, 0}, {80, 0, 0}, 30}, CameraViewType::Normal,
                                       [&] { hasArrived = true; });
    frame(3);
    // The second flight is much shorter, and the long wait gives the first one time to report an
    // arrival if it were still running. Touches have to be on again at the end, although the
    // flight that was replaced never finished.
    flights.normalDuration = 0.1f;
    flights.NormalCameraMove({3, 0, -30});
    frame(200);
    EXPECT_FALSE(hasArrived);
    EXPECT_LT(distance(place(), {3, -30}), 0.01f);
    EXPECT_TRUE(cameras.CurrentCamera()->IsTouchMoveOn());
}

TEST_F(TargetViewTest, AtHomeBoxesComeFirstAndTravelersOnceTheyAreKnown) {
    TouchManager& touches = *TouchManager::Instance();
    playIn("Normal");
    Object& box = Object::make("box", &world);
    box.setTag("Tag_TreasureBox");
    // The traveler stands at the origin, so this puts the box 3 further along the view. A finger
    // on the traveler meets him first, and still the box is what it touches.
    box.transform().setPosition(camera.transform().forward() * 3); // behind the traveler
    box.add<SphereCollider>();
    touchAt(pixelOf(here), Touch::Phase::Began);
    frame();
    EXPECT_EQ(touches.TouchedObj(), &box);
    letGo();
    frame(30);

    // With touches off, the tap leaves no hit. Once they are on, the same tap finds the traveler
    // but still does not start the view in this mode.
    touches.SetTouchOnOff(false);
    tap(pixelOf(there), pixelOf(there));
    EXPECT_FALSE(touches.HitTr);
    frame(30);
    touches.SetTouchOnOff(true);
    tap(pixelOf(there), pixelOf(there));
    EXPECT_EQ(touches.HitTr, &there);
    EXPECT_FALSE(view.IsTargetView()) << "the tutorial has not come so far";
}

TEST_F(TargetViewTest, FingersTurnItAndAMenuLiftsTheTarget) {
    TargetViewCamera& near = view.CurrentTargetViewCamera();
    // These numbers make the turn easy to work out: 100 pixels turn the camera by 5 degrees.
    near.limitAngle.x = 0;
    near.rotationSpeed = 5;
    near.rotationSensitivity = {1, 1};
    here.transform().setLocalAngles({0, 180, 0}); // it looks at the camera
    auto angles = [&] { return camera.transform().angles().xy(); };
    view.StartTargetView(TargetViewTargetType::Traveler, here, {});
    view.MoveOffsetY(true, false); // waits for the end of the flight
    frame(20);
    // This drag comes while the target is still being moved out of the middle, so it must leave
    // the angles at 25 and 0.
    flick(middle, {300, 0});
    frame(60);
    EXPECT_GT(pixelOf(here).y, 900);
    EXPECT_LT(distance(angles(), {25, 0}), 0.01f) << "fingers wait while it makes room";

    flick(middle, {100, 100});
    frame(120);
    EXPECT_LT(distance(angles(), {20, 5}), 0.01f);
    // At 5 degrees for 100 pixels this would ask for 30 degrees, from 20 to -10, but the camera
    // stops at 10.
    flick(middle, {0, 600});
    frame(120);
    EXPECT_NEAR(angles().x, 10, 0.01f) << "no lower above a menu";

    const Vec2 lifted = pixelOf(here);
    // With 2 seconds for the way back, one frame covers little of it, so a jump at the start would
    // show.
    view.normalTargetStopChangeTime = 2;
    view.StopTargetView();
    frame();
    EXPECT_LT(distance(pixelOf(here), lifted), 30) << "it leaves without a jump";
}

TEST_F(TargetViewTest, GoesRoundToTheFaceUntilAFingerTurnsIt) {
    // The two ground directions have to point against each other. At a tilt of 25 degrees a camera
    // right in front gives about -0.91, so the limit of -0.5 allows it to stand about 56 degrees
    // to the side.
    auto seesFace = [&] { return dot(camera.transform().forward().xz(), here.transform().forward().xz()) < -0.5f; };
    for (float facing : {0.f, 90.f, 200.f}) {
        here.transform().setLocalAngles({0, facing, 0});
        view.StartTargetView(TargetViewTargetType::Traveler, here, {});
        frame(20);
        EXPECT_TRUE(seesFace()) << facing;
        view.StopTargetView();
        frame(20);
    }
    // The flight now takes 120 frames. The traveler turns after 10 of them, and the other 110
    // bring the camera to the end of the flight, where it must already be in front of the new
    // direction.
    view.normalTargetChangeTime = 2;
    view.StartTargetView(TargetViewTargetType::Traveler, here, {});
    frame(10);
    here.transform().setLocalAngles({0, 20, 0});
    frame(110);
    EXPECT_TRUE(seesFace()) << "one that turns while it flies there";
    here.transform().setLocalAngles({0, 200, 0});
    frame(250);
    EXPECT_TRUE(seesFace()) << "one that turns later";

    // One drag ends the following of the face, so the next turn of the traveler leaves the camera
    // behind him. ReturnToFace takes it up again.
    flick(middle, {100, 0});
    here.transform().setLocalAngles({0, 20, 0});
    frame(250);
    EXPECT_FALSE(seesFace()) << "the player chose another view";
    view.CurrentTargetViewCamera().ReturnToFace();
    frame(150);
    EXPECT_TRUE(seesFace()) << "where a photo begins";
}

TEST_F(TargetViewTest, NeverLosesSightOfOneWhoTurnsAwayAndLiesDown) {
    Object& neck = Object::make("neck", &here);
    view.StartTargetView(TargetViewTargetType::Traveler, here, {});
    frame(20);
    // The traveler now looks the way the camera does, with his back to it and tilted like it. The
    // flight to the neck has to go round him, so each frame on the way is checked and not only the
    // end.
    here.transform().setLocalAngles(camera.transform().angles());
    view.normalTargetChangeTime = 1.5f;
    view.StartTargetView(TargetViewTargetType::Traveler, neck, {});
    for (int frames = 0; frames < 120; frames++) {
        frame();
        EXPECT_LT(distance(pixelOf(here), middle), 200) << frames;
    }
}

TEST_F(TargetViewTest, WaitsWhileADecorationIsMovedAndReturnsToItsArea) {
    playIn("DecoObject");
    cameras.ChangeCamera(CameraStateType::DecoMode);
    cameras.get<DecoModeCamera>()->SetNextAreaCamInfo(1, true);
    const Vec3 area = position();
    view.StartTargetView(TargetViewTargetType::DecoObject, here, {});
    frame(20);
    const Vec3 near = position();
    EXPECT_NEAR(camera.transform().angles().x, 45, 0.01f);

    // During the pause the target moves 4 away and the camera holds its place exactly. Afterwards
    // it catches up over many frames, so the first one may move it by less than 1.
    view.SetPauseTargetCamera(true);
    here.transform().setPosition({4, 0, 0});
    frame(5);
    EXPECT_EQ(position(), near);
    view.SetPauseTargetCamera(false);
    frame();
    EXPECT_LT(distance(position(), near), 1);
    frame(90);
    EXPECT_LT(distance(pixelOf(here), middle), 2);

    view.StopTargetView();
    // No frame runs after the stop: in this mode the camera is back at its area at once.
    EXPECT_EQ(mode(), CameraStateType::DecoMode);
    EXPECT_EQ(position(), area);
}

TEST_F(TargetViewTest, WhoHearsOfAnArrivalMayTakeTheCameraOn) {
    const Vec3 before = position();
    view.StartTargetView(TargetViewTargetType::Traveler, here, {}, [&] {
        // The stop is asked for inside the arrival's callback, and the next view starts inside the
        // callback of that stop. Home must still be the pose before the first view, not the one
        // beside the first traveler.
        view.StopTargetView([&] { view.StartTargetView(TargetViewTargetType::LandMark, there, {}); });
    });
    frame(60);
    EXPECT_EQ(view.targetData.target, &there);
    EXPECT_EQ(mode(), CameraStateType::TargetView);
    EXPECT_LT(distance(cameras.Home().cameraPos, before), 0.01f);
}
