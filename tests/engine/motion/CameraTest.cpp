/*
 * Builds small scenes from XML templates, runs frames of a fixed length without drawing, and
 * checks where the brain has put the real camera. Each test places its rig first, since the
 * helpers look up objects in it by name and the destructor destroys it. The virtual cameras report
 * to a component at the root that appends to a static string, so the order of their calls can be
 * compared as plain text.
 */
#include "engine/app/App.h"
#include "engine/motion/camera/CameraBrain.h"
#include "tests/engine/ReadTemplate.h"
#include "tests/engine/TestWindow.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

class Guest : public Component {
public:
    FIELDS(Guest)
    OPERATIONS(Guest, see)
    static inline std::string seen;
    void see(std::string what) { seen += what; }
};
COMPONENT(Guest)

class CameraTest : public testing::Test {
protected:
    CameraTest() {
        testWindow();
        // The string is static and outlives each test, so whatever an earlier test wrote has to go
        // first.
        Guest::seen.clear();
    }
    ~CameraTest() override { rig->destroyNow(); }

    void place(const std::string& text) { rig = &readTemplate(text)->make(); }
    Object& named(const char* name) { return *rig->find(name); }
    Vec3 eye() { return named("camera").transform().position(); }
    static void run(int frames, float seconds = 0.1f) {
        while (frames-- > 0) runFrame(seconds, Drawing::Off);
    }
    Ref<Object> rig;
};

} // namespace

TEST_F(CameraTest, GoesToTheOneThatMattersMost) {
    place(R"x(<object><Guest/>
        <object name="camera"><Camera/><CameraBrain>
            <blend from="near" to="far" seconds="0"/> <blend to="near" seconds="2" ease="Linear"/></CameraBrain></object>
        <virtual-camera name="far" position="0 0 -20" fieldOfView="20" taken="see(far)" reached="see(.)"/>
        <virtual-camera name="near" position="0 0 -10" fieldOfView="40" priority="1" shown="false" taken="see(near)" reached="see(.)"/>
        </object>)x");
    run(2);
    EXPECT_EQ(eye().z, -20);
    EXPECT_EQ(Guest::seen, "far.");

    named("near").show();
    // Ten frames of 0.1 s are half of the 2 s linear blend: z = -20 + 10 * 0.5 = -15 and the field
    // of view = 20 + 20 * 0.5 = 30. So far only the "taken" call has come; "reached" waits for the
    // end of the blend.
    run(10);
    EXPECT_NEAR(eye().z, -15, 1e-3f);
    EXPECT_NEAR(named("camera").get<Camera>()->fieldOfView, 30, 1e-3f);
    EXPECT_EQ(Guest::seen, "far.near");
    named("far").transform().setLocalPosition({0, 4, -20}); // the one that is left still moves
    run(5);
    // At 1.5 s of 2 s the old camera still weighs a quarter, which gives 4 * 0.25 = 1.
    EXPECT_NEAR(eye().y, 1, 1e-3f);
    run(6);
    EXPECT_EQ(eye().z, -10);
    EXPECT_EQ(Guest::seen, "far.near.");

    named("near").hide();
    run(1);
    EXPECT_EQ(eye().z, -20) << "a cut";
    named("far").hide();
    run(3);
    EXPECT_EQ(eye().z, -20) << "with none it stays";
}

TEST_F(CameraTest, TurningBackOnTheWayDoesNotJump) {
    place(
        R"x(<object><object name="camera"><Camera/><CameraBrain><blend seconds="1" ease="Linear"/></CameraBrain></object>
        <virtual-camera name="a"/><virtual-camera name="b" position="10 0 0" priority="1" shown="false"/></object>)x");
    run(1);
    named("b").show();
    // Halfway through the blend the eye is at x = 5. Hiding b starts a new one-second blend from
    // there, not from b's own place at 10, so a frame later x = 5 * 0.9 = 4.5.
    run(5);
    named("b").hide();
    run(1);
    EXPECT_NEAR(eye().x, 4.5f, 1e-3f);
}

TEST_F(CameraTest, FollowsAndLooks) {
    place(R"x(<object><object name="camera"><Camera/><CameraBrain/></object>
        <virtual-camera follow="pip" offset="0 3 -4" lookAt="pip" damping="0.5"/>
        <object name="pip" position="5 0 0" rotation="0 90 0"/></object>)x");
    run(1);
    // The offset lies along the world's axes: pip is turned by 90 degrees, yet the eye stands at
    // (5, 0, 0) + (0, 3, -4).
    EXPECT_EQ(eye(), Vec3(5, 3, -4)) << "at once where it begins";
    EXPECT_NEAR(dot(named("camera").transform().forward(), Vec3(0, -0.6f, 0.8f)), 1, 1e-5f);
    // As far behind after the same time, whatever the frames.
    float behind[2];
    for (int i : {0, 1}) {
        named("pip").transform().setPosition({5.f + 10 * float(i + 1), 0, 0});
        // Both ways last 0.2 s, as 2 * 0.1 or 10 * 0.02, and pip has moved by 10 each time, so the
        // two lags can be compared.
        i ? run(2, 0.1f) : run(10, 0.02f);
        behind[i] = named("pip").transform().position().x - eye().x;
        run(30);
    }
    EXPECT_GT(behind[0], 1);
    EXPECT_NEAR(behind[0], behind[1], 0.01f);

    // Following another camera it takes over its view.
    VirtualCamera& view = *rig->find<VirtualCamera>();
    view.offset = {};
    // Without an offset the eye stands on pip itself and there is no direction to look in; the
    // view is then pip's own, turned by 90 degrees to face along x.
    run(30);
    EXPECT_NEAR(named("camera").transform().forward().x, 1, 1e-3f);
}

TEST_F(CameraTest, SeesAWholeGroup) {
    place(R"x(<object><object name="camera"><Camera/><CameraBrain/></object>
        <virtual-camera group="dancers" rotation="30 40 0"/>
        <object name="dancers"><object position="-6 0 0"/><object position="9 0 2"/><object position="0 0 12"/>
            <object position="900 0 0" shown="false"/></object></object>)x");
    run(1);
    Camera& camera = *named("camera").get<Camera>();
    for (int i : {0, 1, 2}) {
        Vec3 seen = camera.toScreen(named("dancers").children()[size_t(i)]->transform().position());
        EXPECT_TRUE(seen.z > 0 && seen.x > 0 && seen.x < camera.pixels().x && seen.y > 0 && seen.y < camera.pixels().y)
            << i;
    }
}
