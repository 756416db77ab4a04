/*
 * Checks the camera for decorating, which looks at one area at a time from a stored pose. The
 * fixture replaces the stored areas and ranges with its own numbers, so the expected positions can
 * be worked out from them. The tests then go to an area at once or by flight, move fingers on it,
 * raise it, or hand the camera to another state.
 */
#include "game/camera/DecoModeCamera.h"

#include "game/state/DecoDataInfo.h"
#include "tests/game/camera/CameraTest.h"

namespace {

class DecoModeCameraTest : public CameraTest {
protected:
    DecoModeCameraTest() {
        deco.startDecoCamInfoDic = {{{{-30, 20, -20}, {45, 0, 0}, 30}, 0}, {{{10, 30, -20}, {50, 0, 0}, 50}, 1}};
        deco.moveRange = {1, 1, 2};
        deco.fovRange = 10;
        cameras.ChangeCamera(CameraStateType::DecoMode);
    }
    DecoModeCamera& deco = *cameras.get<DecoModeCamera>();
    DecoDataInfo& saved = world.add<DecoDataInfo>();
};

} // namespace

TEST_F(DecoModeCameraTest, SeesTheIslandAsLargeAsItIs) {
    // Level 4 gives the stored position itself. The lower levels see the same area from 10 higher
    // and 11 further back, with a shift to the side that differs between them.
    for (auto [level, from] : {std::pair{2, Vec3{-30.7f, 30, -31}}, {4, {-30, 20, -20}}, {1, {-34, 30, -31}}}) {
        saved.DecoObjectInventory.level = level;
        deco.SetNextAreaCamInfo(0, true);
        EXPECT_EQ(position(), from) << level;
    }
    EXPECT_THROW(deco.SetNextAreaCamInfo(9, true), Error);
}

TEST_F(DecoModeCameraTest, ATallDisplayShowsAnAreaFromSideToSide) {
    auto width = [this](int height) { // at a distance of 1
        window().resize(720, height);
        deco.SetNextAreaCamInfo(1, true);
        frame();
        // Twice the tangent of half the angle is the height seen at a distance of 1, and the
        // aspect turns it into a width. If 50 degrees are right at 1280, a height of 1680 needs
        // about 63 to show the same width.
        return 2 * std::tan(camera.fieldOfView / 2 * degrees) * 720 / float(height);
    };
    const float usual = width(1280);
    EXPECT_NEAR(width(1680), usual, 0.001f);
    EXPECT_NEAR(width(1280), usual, 0.001f);
}

TEST_F(DecoModeCameraTest, FliesToAnAreaAndKeepsFingersAroundIt) {
    deco.SetNextAreaCamInfo(1, false);
    flick(middle, {200, 0}, 20);
    frame(15);
    EXPECT_LT(distance(position(), {10, 30, -20}), 0.001f) << "no finger disturbs the flight";

    // Fingers that close from 100 to 30 widen the view to 50 + 10 degrees, and opening them to 300
    // narrows it to 50 - 10. The camera may go 1 to the side at 60 degrees and 21 at 40, one more
    // for each degree between.
    for (auto [spread, fov, reach] : {std::tuple{30.f, 60.f, 1.f}, {300.f, 40.f, 21.f}}) {
        pinch(middle, {100, spread});
        letGo();
        frame(120);
        // Four long flicks push it past the limit, and the three seconds after them let it settle
        // back.
        for (int i = 0; i < 4; i++) flick({700, 640}, {-680, 0});
        frame(180);
        EXPECT_NEAR(camera.fieldOfView, fov, 0.01f);
        EXPECT_LT(distance(position().xy(), {10 + reach, 30}), 0.05f) << fov;
    }
}

TEST_F(DecoModeCameraTest, ItsFlightEndsWithIt) {
    deco.SetNextAreaCamInfo(1, false);
    frame(10);
    const CameraMoveData home = cameras.GetOriginDataByDefaultCamera();
    cameras.ChangeCamera(CameraStateType::OnlyShow, home);
    frame(40);
    EXPECT_EQ(position(), home.cameraPos);
}

TEST_F(DecoModeCameraTest, RisesAboveTheLandThatItSeesAndSinksAgainWhoeverHasTheCamera) {
    deco.SetNextAreaCamInfo(1, true);
    deco.RiseTo(10);
    // The second call changes nothing, since the height is one to reach and not one to add: it
    // ends at 40, not at 50.
    deco.RiseTo(10);
    frame(40);
    EXPECT_LT(distance(position(), {10, 40, -20}), 0.001f);
    EXPECT_GT(deco.Aim().cameraRot.x, 50);

    cameras.ChangeCamera(CameraStateType::OnlyShow);
    // The new height is taken in while another state has the camera, and shows only once this one
    // is back and is put in place without a flight.
    deco.RiseTo(0);
    frame(40);
    EXPECT_LT(distance(position(), {10, 40, -20}), 0.001f) << "it disturbs no other";
    cameras.ChangeCamera(CameraStateType::DecoMode);
    deco.SetCameraPosImmediately();
    EXPECT_LT(distance(position(), {10, 30, -20}), 0.001f);
    EXPECT_NEAR(deco.Aim().cameraRot.x, 50, 0.001f);
}
