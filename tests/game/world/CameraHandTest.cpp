/*
 * Feeds fingers and the wheel to a camera that looks down on the land, and judges the camera by
 * which point of the ground is seen at a pixel. The fixture puts the tested hand on the camera's
 * own object. Touches go in through the shared input, and the tests run a frame between feeding
 * and measuring. Distances are compared on the ground, not in pixels.
 */
#include "game/world/CameraHand.h"

#include "engine/app/App.h"
#include "engine/device/Input.h"
#include "engine/render/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "tests/engine/TestWindow.h"

#include <gtest/gtest.h>

namespace {

/// A camera that looks down at the land, and fingers for it.
class CameraHandTest : public testing::Test {
protected:
    CameraHandTest() {
        testWindow();
        camera.transform().setPose({3, 25, -30}, Quat::euler(40, -10, 0));
        hand.reach = 20;
        frame();
    }
    ~CameraHandTest() override {
        // The input outlives the fixture, so a finger still down here would also be down in the
        // next test.
        for (const Touch& touch : input().touches()) touchAt(touch.position, Touch::Phase::Ended, touch.finger);
        camera.object().destroyNow();
        frame();
    }

    void frame(int count = 1) {
        while (count-- > 0) runFrame(1 / 60.f, Drawing::Off);
    }
    void touchAt(Vec2 pixel, Touch::Phase phase, int finger = 0) { input().feedTouch(finger, phase, pixel); }
    // Six equal steps, a frame apart, give the finger a steady speed until it is lifted: {0, -120}
    // makes 20 pixels a frame.
    void flick(Vec2 from, Vec2 by) {
        touchAt(from, Touch::Phase::Began);
        frame();
        for (int i = 1; i <= 6; i++) {
            touchAt(from + by * (float(i) / 6), Touch::Phase::Moved);
            frame();
        }
        touchAt(from + by, Touch::Phase::Ended);
        frame();
    }
    Vec2 groundAt(Vec2 pixel) const {
        Ray ray = camera.rayAt(pixel);
        // The ray meets the ground where origin.y + t * direction.y is 0: from height 25 with
        // direction.y -0.5, t is 50. A level ray would divide by zero, so the pixel must look
        // down.
        return ray.at(-ray.origin.y / ray.direction.y).xz();
    }
    float distanceToGround() const { return camera.transform().position().y; }

    // Must stay declared before hand, whose initializer uses it.
    Camera& camera = Object::make("camera").add<Camera>();
    CameraHand& hand = camera.object().add<CameraHand>();
};

} // namespace

TEST_F(CameraHandTest, TheGroundStaysUnderTheFinger) {
    Vec2 start{200, 500};
    const Vec2 held = groundAt(start);
    touchAt(start, Touch::Phase::Began);
    frame();
    for (Vec2 pixel : {Vec2{230, 520}, {400, 380}, {700, 900}, {350, 700}}) {
        touchAt(pixel, Touch::Phase::Moved);
        frame();
        EXPECT_LT(distance(groundAt(pixel), held), 0.01f);
    }
}

TEST_F(CameraHandTest, TwoFingersAndTheWheelZoomAroundTheirPlace) {
    const Vec2 place{500, 800}, held = groundAt(place);
    const float far = distanceToGround();
    auto pinch = [&](float away, Touch::Phase phase) {
        touchAt(place - Vec2{away, 0}, phase, 0);
        touchAt(place + Vec2{away, 0}, phase, 1);
        frame();
    };
    pinch(100, Touch::Phase::Began);
    pinch(120, Touch::Phase::Moved);
    pinch(150, Touch::Phase::Moved);
    // Half the gap between the fingers grew from 100 to 150 pixels, 1.5 times, and the height
    // shrinks by the same factor.
    EXPECT_NEAR(distanceToGround(), far / 1.5f, 0.01f);
    EXPECT_LT(distance(groundAt(place), held), 0.01f);

    touchAt(place - Vec2{150, 0}, Touch::Phase::Ended, 0); // the other finger goes on without a jump
    frame();
    EXPECT_LT(distance(groundAt(place), held), 0.01f);
    touchAt(place + Vec2{150, 0}, Touch::Phase::Ended, 1);
    frame();

    input().feedPointer(place);
    input().feedWheel(-2);
    frame(60);
    EXPECT_GT(distanceToGround(), far / 1.3f);
    EXPECT_LT(distance(groundAt(place), held), 0.01f);
}

TEST_F(CameraHandTest, GlidesAfterAFlickUntilItIsTouched) {
    const Vec2 middle{360, 640};
    flick(middle, {0, -120});
    const Vec2 released = groundAt(middle);
    frame(10);
    const Vec2 gliding = groundAt(middle);
    EXPECT_GT(distance(gliding, released), 0.5f);
    touchAt(middle, Touch::Phase::Began);
    frame();
    const Vec2 caught = groundAt(middle);
    touchAt(middle, Touch::Phase::Ended);
    frame(30);
    EXPECT_LT(distance(groundAt(middle), caught), 0.01f);
}

TEST_F(CameraHandTest, ReturnsFromBeyondItsLimits) {
    // Pulls the view farther than hand.reach; the 120 frames afterwards, two seconds, leave time
    // for the way back.
    for (int i = 0; i < 4; i++) flick({360, 200}, {0, 900});
    frame(120);
    const Vec2 middle = groundAt(camera.pixels() / 2);
    EXPECT_NEAR(length(middle), hand.reach, 0.05f);
    EXPECT_LT(middle.y, 0);
}

TEST_F(CameraHandTest, LeavesFingersToTheScreens) {
    Object& screen = Object::make("screen");
    screen.add<Canvas>();
    Object::make("button", &screen).add<Graphic>();
    frame();
    const Vec3 place = camera.transform().position();
    flick({360, 640}, {200, 200});
    EXPECT_EQ(camera.transform().position(), place);
    screen.destroyNow();
}
