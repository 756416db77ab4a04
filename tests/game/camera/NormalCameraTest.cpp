/*
 * Checks the camera that a player drags and zooms over the land. Most tests take the ground point
 * under a finger before a gesture and compare it afterwards, since drags and zooms are meant to
 * keep it there. Others let frames pass after the fingers are gone, to see the glide, the return
 * from beyond the limits and the places where it has to stay still.
 */
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "game/ui/words/Holds.h"
#include "tests/game/camera/CameraTest.h"

using NormalCameraTest = CameraTest;

TEST_F(NormalCameraTest, TheGroundStaysUnderTheFinger) {
    Vec2 start{200, 500};
    const Vec2 held = groundAt(start);
    touchAt(start, Touch::Phase::Began);
    frame();
    for (Vec2 pixel : {Vec2{230, 520}, {300, 450}, {250, 620}, {350, 600}}) {
        touchAt(pixel, Touch::Phase::Moved);
        frame();
        EXPECT_LT(distance(groundAt(pixel), held), 0.02f) << pixel.x;
    }
}

TEST_F(NormalCameraTest, TwoFingersAndTheWheelZoomAroundTheirPlace) {
    const Vec2 place{420, 700}, held = groundAt(place);
    // Zoom is compared by the tangent of half the angle, as that is what grows evenly with the
    // picture. Spreads from 100 to 150 divide it by 1.5, which takes 30 degrees to about 20.
    auto height = [&] { return std::tan(camera.fieldOfView * degrees / 2); };
    const float far = height();
    pinch(place, {100, 120, 150});
    EXPECT_NEAR(height(), far / 1.5f, 0.001f);
    EXPECT_LT(distance(groundAt(place), held), 0.02f);

    touchAt(place - Vec2{150, 0}, Touch::Phase::Ended, 0); // the other finger goes on without a jump
    frame(2);
    EXPECT_LT(distance(groundAt(place), held), 0.02f);
    touchAt(place + Vec2{150, 0}, Touch::Phase::Ended, 1);
    frame();

    // The wheel zooms around the pointer, so the pointer is put there first. The turn by -2 widens
    // the view again, from far / 1.5 to more than far / 1.3.
    input().feedPointer(place);
    input().feedWheel(-2);
    frame(60);
    EXPECT_GT(height(), far / 1.3f);
    EXPECT_LT(distance(groundAt(place), held), 0.05f);
}

TEST_F(NormalCameraTest, GlidesAfterAFlickUntilItIsTouched) {
    flick(middle, {0, -120});
    const Vec2 released = place();
    frame(10);
    EXPECT_GT(distance(place(), released), 0.5f);
    // The finger that comes down ends the glide, and lifting it without a move must not start it
    // again.
    touchAt(middle, Touch::Phase::Began);
    frame();
    const Vec2 caught = place();
    frame(30);
    touchAt(middle, Touch::Phase::Ended);
    frame(30);
    EXPECT_LT(distance(place(), caught), 0.02f);
}

TEST_F(NormalCameraTest, ReturnsFromBeyondItsLimits) {
    for (int i = 0; i < 4; i++) flick({360, 200}, {0, 900});
    frame(120);
    // With 13 * cos(34) at about 10.8, the camera settles at a z of about -45.8.
    EXPECT_NEAR(place().y, -35 - (6 + 7) * std::cos(34 * degrees), 0.05f)
        << "the back, and more for each degree that it sees less than it can";
    // Spreads from 20 to 300 ask for 15 times the size, about 2 degrees from 30. The camera gives
    // way only a little beyond 12 and goes back once the fingers are lifted.
    pinch(middle, {20, 100, 300});
    EXPECT_LT(camera.fieldOfView, 12) << "a little nearer than it may";
    EXPECT_GT(camera.fieldOfView, 9);
    letGo();
    frame(180);
    EXPECT_NEAR(camera.fieldOfView, 12, 0.01f);
}

TEST_F(NormalCameraTest, TheSameGesturesEndInTheSamePose) {
    auto play = [&](float second, int frames) {
        // Starting from the same pose is what makes the runs comparable. Twelve frames at 1/60 and
        // six at 1/30 both last 0.2 seconds, and the wait after them lasts 4 seconds either way.
        // Equal steps must give exactly equal results, other steps only close ones.
        cameras.ChangeCamera(CameraStateType::Normal, cameras.GetOriginDataByDefaultCamera());
        seconds = second;
        pinch({420, 700}, {80, 100, 130});
        letGo();
        flick({300, 500}, {150, 120}, frames);
        frame(frames * 20);
        return std::pair(position(), camera.fieldOfView);
    };
    const auto first = play(1 / 60.f, 12);
    EXPECT_EQ(play(1 / 60.f, 12), first);
    EXPECT_LT(distance(play(1 / 30.f, 6).first, first.first), 0.5f) << "on a slower phone";
}

TEST_F(NormalCameraTest, ADragSlowlyTakesTheZoomBackAndADoubleTapAll) {
    const Vec3 home = position();
    pinch(middle, {100, 200});
    letGo();
    const float near = camera.fieldOfView;
    flick(middle, {}, 30);
    EXPECT_EQ(camera.fieldOfView, near) << "a finger that rests is no drag";
    // The pause keeps the next finger from counting as the second of a double tap.
    frame(30);

    const Vec2 held = groundAt(middle), finger = middle + Vec2{100, 0};
    touchAt(middle, Touch::Phase::Began);
    frame();
    touchAt(finger, Touch::Phase::Moved);
    // The finger rests after its one move, yet the view goes on widening, and the ground has to
    // stay under the finger all the while.
    frame(30);
    EXPECT_GT(camera.fieldOfView, near + 2);
    EXPECT_LT(camera.fieldOfView, near + 5) << "what is looked at closely gets into the middle of a photo";
    EXPECT_LT(distance(groundAt(finger), held), 0.02f);
    letGo();

    for (int taps = 0; taps < 2; taps++) flick(middle, {}, 1);
    EXPECT_LT(distance(position(), home), 0.001f);
    EXPECT_EQ(camera.fieldOfView, 30);
}

TEST_F(NormalCameraTest, LeavesFingersToTheScreens) {
    Object& screen = Object::make("screen", &world);
    screen.add<Canvas>();
    Object::make("button", &screen).add<Graphic>();
    frame();
    const Vec2 before = place();
    flick(middle, {200, 200});
    EXPECT_EQ(place(), before);
}

TEST_F(NormalCameraTest, BeyondItsLimitsItStaysWhereItWasPutUntilThePlayerMovesIt) {
    const Vec2 put{60, -35};
    // Both the place and the 70 degrees lie beyond the limits. Frames alone and a tap leave them
    // as they are; only a real move starts the way back.
    cameras.CurrentCamera()->SetCameraData({{put.x, 24, put.y}, {}, 70});
    frame(60);
    flick(middle, {});
    frame(60);
    EXPECT_LT(distance(place(), put), 0.001f);
    EXPECT_FLOAT_EQ(camera.fieldOfView, 70);

    // While the hold lasts a drag does nothing, and it does not start the return either.
    Hold held = blockWorld();
    flick(middle, {100, 0});
    EXPECT_LT(distance(place(), put), 0.001f);
    held.release();

    touchAt(middle, Touch::Phase::Began);
    frame();
    // Two pixels are enough to start the return, but the first frame may take only a small part of
    // it.
    touchAt(middle + Vec2{2, 0}, Touch::Phase::Moved);
    frame();
    EXPECT_LT(distance(place(), put), 0.5f) << "no jump";
    letGo();
    frame(180);
    EXPECT_LT(place().x, 30);
    EXPECT_LT(camera.fieldOfView, cameras.CurrentCamera()->limitZoomFov.y + 0.1f);
}
