/*
 * These tests build small objects from markup, let the world run for a while and compare angles,
 * positions, sizes or shown children with figures worked out beforehand. Chance is dealt with by
 * sampling many times and checking limits, while motion that follows time alone is checked at
 * single moments. Later tests flip a track by a predicate and count the effects that a trigger
 * leaves behind.
 */
#include "game/framework/pool/InstancePoolManager.h"
#include "game/scenery/effects/DurableEffect.h"
#include "game/scenery/motion/RandomScale.h"
#include "game/scenery/motion/SinWaveMovement.h"
#include "game/scenery/motion/SplinePathChanger.h"
#include "game/scenery/motion/SplineTracker.h"
#include "tests/game/scenery/WorldTest.h"

namespace {

class AmbientMotionTest : public WorldTest {
protected:
    // The counter is static and runs on from test to test, so no two objects share a template
    // name. Expected positions below start from (1, 2, 3).
    Object& make(const std::string& inside) {
        const std::string name = "motion-test-" + std::to_string(_made++);
        return testTemplate(name.c_str(), ("<object position='1 2 3'>" + inside + "</object>").c_str())->make();
    }

private:
    inline static int _made = 0;
};

} // namespace

TEST_F(AmbientMotionTest, WhatMovesByChanceKeepsToItsLimits) {
    const Transform& vane =
        make("<RandRotationMovement angleYLimit='0 90' startDelay='0' rotateInterval='.5' maxAngulerSpeed='400'/>")
            .transform();
    const Transform& bee = make("<RandomRangeMovement range='2' heightRange='.5' speed='3'/>").transform();
    std::set<int> headings;
    for (int i = 0; i < 40; i++) {
        wait(0.5f);
        headings.insert(int(vane.localAngles().y));
        EXPECT_LE(vane.localAngles().y, 90.01f);
        EXPECT_NEAR(vane.up().y, 1, 1e-4);
        EXPECT_LE(distance(bee.position().xz(), {1, 3}), 2);
        EXPECT_NEAR(bee.position().y, 2, 0.5f);
    }
    // Angles are cut to whole degrees first, so a vane that only trembles about one heading would
    // fail.
    EXPECT_GT(headings.size(), 5);
    EXPECT_NE(bee.position(), Vec3(1, 2, 3));
}

TEST_F(AmbientMotionTest, SizesWavesAndLaps) {
    const RandomScale& sizes = *make(R"(<RandomScale>
        <_randScales scale="2" weight="1"/><_randScales scale="3"/><_randScales scale="4" weight="3"/></RandomScale>)")
                                    .get<RandomScale>();
    EXPECT_EQ(sizes.ScaleFor(1), 2);
    // The entry without a weight takes up no room: 1 still belongs to the first entry, and 1.2
    // already falls to the one of weight 3.
    EXPECT_EQ(sizes.ScaleFor(1.2f), 4);

    SinWaveMovement& wave = *make("<SinWaveMovement/>").get<SinWaveMovement>();
    for (auto [time, pitch, height] : {Vec3{0, 315, 2}, {1, 45, 3}, {86400, 315, 2}}) {
        wave.ShowAt(time);
        EXPECT_NEAR(wave.transform().localAngles().x, pitch, 0.01);
        EXPECT_NEAR(wave.transform().position().y, height, 0.001);
    }

    SplineTracker& cart =
        *make(R"(<object name="path"><BezierSpline><_groupList pointList="8 0 0"/></BezierSpline></object>
                                   <object><SplineTracker path="path"/></object>)")
             .find<SplineTracker>();
    // Both results fit a lap of ten seconds. 25 s are 2.5 laps, so the ratio is 0.5 and x is 1 + 8
    // / 2 = 5. Seven seconds more make 3.2 laps, and on the way back that reads 1 - 0.2 = 0.8.
    wait(25);
    EXPECT_NEAR(cart.Ratio(), 0.5, 0.01);
    EXPECT_NEAR(cart.transform().position().x, 5, 0.1);
    cart.toAndFro = true;
    wait(7);
    EXPECT_NEAR(cart.Ratio(), 0.8, 0.01) << "on its way back";
}

TEST_F(AmbientMotionTest, ATrackChangesOnceItsAreaIsOpen) {
    for (int area : {1, 2}) {
        Object& made = make("<SplinePathChanger conditionValue='" + std::to_string(area) + R"('/>
            <object name="basicPathObjs"><object name="short"/></object>
            <object name="changePathObjs"><object name="long"/></object>)");
        wait(0.05f);
        auto showsTheLongOne = [&] { return made.find("long")->shown() && !made.find("short")->shown(); };
        EXPECT_EQ(showsTheLongOne(), area == 1);
        for (bool isOpenAtAFriends : {true, false}) {
            // The predicate replaces the player's own progress, and the second pass shows that the
            // switch can be undone.
            SplinePathChanger::ShowPaths(made, [&](int asked) { return asked == area && isOpenAtAFriends; });
            EXPECT_EQ(showsTheLongOne(), isOpenAtAFriends);
        }
    }
}

TEST_F(AmbientMotionTest, WhatEntersATriggerLeavesAnEffectForAWhile) {
    testTemplate("splash-test", "<object><DurableEffect duration='1'/></object>");
    Object& pond = make("<SphereCollider trigger='true'/><TriggerEnterEffect effectPrefab='splash-test'/>");
    wait(0.1f);
    make("<SphereCollider/>");
    make("<SphereCollider/>");
    wait(0.1f);
    EXPECT_EQ(pond.findAll<DurableEffect>(Hidden::Skip).size(), 2);
    wait(1);
    EXPECT_EQ(pond.findAll<DurableEffect>(Hidden::Skip).size(), 0);
}
