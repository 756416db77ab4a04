/*
 * Drives the camera through its modes, flights and effects and checks where it ends up and whether
 * the player has control. Movements advance only as frames are played, so the frame counts decide
 * whether a check falls in the middle of a flight or after it. Many tests store the position first
 * and expect it back at the end, and a flick serves as a probe: it must move the camera in normal
 * play and have no effect otherwise.
 */
#include "engine/render/Renderer.h"
#include "game/camera/CameraMoveController.h"
#include "game/camera/FPVCamera.h"
#include "game/camera/GraphicManager.h"
#include "game/camera/PostEffectController.h"
#include "game/camera/TouchManager.h"
#include "game/scenery/NotMoveCloudBox.h"
#include "tests/game/camera/CameraTest.h"

using CameraManagerTest = CameraTest;

TEST_F(CameraManagerTest, SinksForTheMenuAndComesBack) {
    const Vec3 before = position();
    cameras.SetCameraView(CameraViewType::Menu);
    frame(125);
    flick(middle, {100, 100});
    EXPECT_LT(distance(position(), before - Vec3{0, 3, 0}), 0.001f) << "a tenth of its field of view, and deaf";
    cameras.SetCameraView(CameraViewType::Normal);
    frame(125);
    EXPECT_EQ(mode(), CameraStateType::Normal);
    EXPECT_LT(distance(position(), before), 0.001f);
}

TEST_F(CameraManagerTest, AVisitGivesTheCameraBackAlsoWhenItIsCutShort) {
    const Vec3 before = position(), there{5, 9, -9};
    cameras.DoAutoCamMove(there, {20, 30, 0}, 20, 1);
    // Flicks during the flight, which must ignore it, and plays enough frames to arrive; the 35
    // that follow cover the way back.
    flick(middle, {100, 100}, 28);
    EXPECT_LT(distance(position(), there), 0.001f);
    frame(35);
    EXPECT_LT(distance(position(), before), 0.001f);
    EXPECT_FLOAT_EQ(camera.fieldOfView, 30);
    EXPECT_TRUE(cameras.CurrentCamera()->IsTouchMoveOn());

    cameras.DoAutoCamMove(there, {}, 20, 1);
    frame(20);
    // Another move cuts in before the visit is over. The visit switched touch off, so it has to be
    // given back here too, although the return flight never finishes.
    cameras.cameraMoveController->MoveWhaleCameraView();
    EXPECT_TRUE(cameras.CurrentCamera()->IsTouchMoveOn());

    cameras.DoAutoCamMoveNotReturn(there, {}, 20, 0.2f);
    frame(30);
    EXPECT_LT(distance(position(), there), 0.001f);
    // A flight without return keeps touch off after its arrival.
    EXPECT_FALSE(cameras.CurrentCamera()->IsTouchMoveOn());
}

TEST_F(CameraManagerTest, AFlightOfNoTimeIsOverAtOnce) {
    cameras.cameraMoveController->normalDuration = 0;
    cameras.cameraMoveController->MoveCameraByZoomDistance({1, 0, 2}, CameraViewType::Normal, 12, 20);
    // No frame is played in between, so the camera must stand at its goal as soon as the call
    // returns.
    EXPECT_NEAR(distance(position(), {1, 0, 2}), 12, 0.001f);
    EXPECT_LT(distance(groundAt(middle), {1, 2}), 0.01f);
}

TEST_F(CameraManagerTest, ACameraOfAScenePlaysUndisturbed) {
    const Vec3 before = position();
    Camera& other = Object::make("scene", &world).add<Camera>();
    cameras.DoOnOffCineMachine(true, &other);
    flick(middle, {100, 100});
    // The renderer switches to the other camera while the player's own one stays put, deaf to the
    // flick until the scene is over.
    EXPECT_EQ(renderer().camera(), &other);
    EXPECT_TRUE(other.effects);
    EXPECT_EQ(position(), before);
    cameras.DoOnOffCineMachine(false);
    flick(middle, {100, 100});
    EXPECT_NE(position(), before);
}

TEST_F(CameraManagerTest, RidesAlongAndOutlivesWhatItRides) {
    const Vec3 before = position();
    Object& bird = Object::make("bird", &world);
    FPVCamera& ride = *cameras.get<FPVCamera>();
    int ends = 0;
    ride.StartTargetView(bird, [&] { ends++; });
    bird.transform().setPosition({1, 2, 3});
    frame();
    // The ride must outlast its target: the camera stays at the last place it saw, and ending the
    // ride afterwards still works. The second end finds nothing to do, so the callback runs once.
    bird.destroyNow();
    frame();
    EXPECT_EQ(position(), Vec3(1, 2, 3));
    ride.EndTargetView();
    ride.EndTargetView();
    EXPECT_EQ(ends, 1);
    EXPECT_EQ(mode(), CameraStateType::Normal);
    EXPECT_EQ(position(), before);
}

TEST_F(CameraManagerTest, CloudsMakeRoomFromWhereTheyAre) {
    const Transform& cloud = testTemplate("cloud-test", R"(
        <object>
            <NotMoveCloudBox/>
            <object name="cloudsList"><cloud near="60 0 0" until="3" far="90 0 0" size="2"/></object>
        </object>)")
                                 ->make<NotMoveCloudBox>()
                                 .cloudsList[0]
                                 ->transform();
    cameras.SetBasicCloudPos();
    EXPECT_EQ(cloud.localScale().x, 2) << "at once";
    cameras.ChangeBasicCloudPos(24);
    frame(30);
    const float onItsWay = cloud.position().x;
    EXPECT_GT(onItsWay, 60);
    // Turned round in mid-flight, the cloud has to start from where it is and not from its far
    // place: one frame later it may have moved by 1 at most.
    cameras.ChangeBasicCloudPos(2);
    frame();
    EXPECT_NEAR(cloud.position().x, onItsWay, 1);
    frame(90);
    EXPECT_FLOAT_EQ(cloud.position().x, 60);
}

TEST_F(CameraManagerTest, BokehStaysOffWhereItIsNotPossible) {
    cameras.ToggleBokeh(true, 7);
    cameras.ToggleBokeh(true);
    EXPECT_TRUE(cameras.bokehFeature->enabled());
    cameras.SetPossibleBokeh(false);
    // A refused call must not store its distance either, so 7 remains and not 20.
    cameras.ToggleBokeh(true, 20);
    EXPECT_FALSE(cameras.bokehFeature->enabled());
    EXPECT_EQ(cameras.GetBokehDistance(), 7);
}

TEST_F(CameraManagerTest, AllCamerasShareTheEffectsThatThePlayerChose) {
    const PostEffectController& first = *cameras.get<PostEffectController>();
    Object& other = Object::make("other", &world);
    other.add<Camera>();
    const PostEffectController& second = other.add<PostEffectController>();
    // Switched on through the second camera and read through the first, which works only if both
    // use the same effects.
    second.vignette().setEnabled(true); // the profile has none
    second.filmGrain().setEnabled(true);
    EXPECT_TRUE(first.vignette().enabled());

    GraphicOption& option = GraphicManager::Instance().graphicOption();
    option.GraphicFlag = GraphicOptionFlag::Frame60;
    option.ApplyGraphicSetting();
    option.ApplySpecialEffects(true);
    GraphicManager::Instance().InfoInit();
    EXPECT_TRUE(first.bloom().enabled());
    EXPECT_FALSE(first.vignette().enabled() || first.filmGrain().enabled() || renderer().quality.toneMapping);
    option.GraphicFlag = GraphicOptionFlag::Low;
    // Set without applying it; the two updates of the manager have to carry both options over to
    // renderer and effects.
    option.IsSpecialEffect = false;
    cameras.UpdateGraphicOption();
    cameras.UpdateSpecialEffects();
    EXPECT_TRUE(renderer().quality.toneMapping);
    EXPECT_FALSE(first.bloom().enabled());

    // A hidden camera drops out of the list, so its controller is no longer served.
    other.hide();
    EXPECT_EQ(cameras.postEffectControllers().size(), 1);
}
