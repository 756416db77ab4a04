/*
 * Gives a test a scene of its own with a camera, and plays touches on it frame by frame. A gesture
 * feeds touches and runs a frame after each step, so the camera meets the steps one after another;
 * results are read from the camera's transform, its field of view or the ground under a pixel. The
 * world is declared before the references that are looked up in it, and has to stay so.
 */
#pragma once

#include "engine/app/App.h"
#include "engine/device/Input.h"
#include "game/camera/CameraManager.h"
#include "game/ui/UIManager.h"
#include "tests/engine/TestWindow.h"
#include "tests/game/TestTemplate.h"

#include <gtest/gtest.h>

/// The camera of the game above land where it flies higher to the back, and fingers for it.
class CameraTest : public testing::Test {
protected:
    CameraTest() {
        world.add<UIManager>();
        frame();
        cameras.SyncData();
        frame();
    }
    // Fingers are kept by input() and not by the world, so they are lifted before the scene
    // closes.
    ~CameraTest() override {
        letGo();
        scenes().close(world.name());
        frame();
    }

    /// A scene of its own, so that the managers that others find missing and make go with it.
    static Object& openWorld() {
        Object& world = scenes().open("camera test");
        // The scene has to be active before the template is made, so that its objects land there
        // and can be found through the world.
        scenes().setActive(world.name());
        testTemplate("camera-test", R"(
            <object>
                <TouchManager _isCheckDoudleClick="true" dragThresholdCM=".15"/> <TravelAreaController/>
                <object name="placeCameraData">
                    <PlaceCameraData camPosRange="4 6 4 8">
                        <cameraBaseData cameraPos="0 24 -35" cameraRot="34 0 0"/>
                        <paramInfoList positionX="0">
                            <points z="-60" y="28" rotation="36 0 0"/> <points z="0" y="20" rotation="32 0 0"/>
                        </paramInfoList>
                    </PlaceCameraData>
                </object>
                <world-camera/>
            </object>)")
            ->make();
        return world;
    }
    void frame(int count = 1) {
        for (; count > 0; count--) runFrame(seconds, Drawing::Off);
    }
    void touchAt(Vec2 pixel, Touch::Phase phase, int finger = 0) { input().feedTouch(finger, phase, pixel); }
    // Takes frames + 2 frames in all. With by at {100, 0} and 2 frames the finger is at 50, then
    // at 100; with by at zero it is a tap.
    void flick(Vec2 from, Vec2 by, int frames = 6) {
        touchAt(from, Touch::Phase::Began);
        frame();
        for (int i = 1; i <= frames; i++) {
            touchAt(from + by * (float(i) / float(frames)), Touch::Phase::Moved);
            frame();
        }
        touchAt(from + by, Touch::Phase::Ended);
        frame();
    }
    // The spreads are half the distance between the fingers. Both stay down at the end, so letGo()
    // has to follow where a test wants them lifted.
    void pinch(Vec2 place, std::initializer_list<float> spreads) {
        Touch::Phase phase = Touch::Phase::Began;
        for (float away : spreads) {
            touchAt(place - Vec2{away, 0}, phase, 0);
            touchAt(place + Vec2{away, 0}, phase, 1);
            frame();
            phase = Touch::Phase::Moved;
        }
    }
    void letGo() {
        for (const Touch& touch : input().touches()) touchAt(touch.position, Touch::Phase::Ended, touch.finger);
        frame();
    }
    // Solves origin.y + t * direction.y = 0: from a height of 24 and a direction.y of -0.5, t is
    // 48. The ray must not run level with the ground.
    Vec2 groundAt(Vec2 pixel) const {
        Ray ray = camera.rayAt(pixel);
        return ray.at(-ray.origin.y / ray.direction.y).xz();
    }
    Vec3 position() const { return camera.transform().position(); }
    Vec2 place() const { return position().xz(); }
    CameraStateType mode() const { return cameras.CurrentCamera()->cameraStateType(); }

    Window& display = testWindow();
    float seconds = 1 / 60.f;
    Object& world = openWorld();
    CameraManager& cameras = *world.find<CameraManager>();
    Camera& camera = *world.find<Camera>();
    const Vec2 middle{360, 640};
};
