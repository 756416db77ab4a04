#include "engine/app/App.h"
#include "game/framework/motion/EaseFunctions.h"
#include "game/framework/motion/SplineMoverSpeed.h"
#include "game/framework/motion/SplineWalker.h"
#include "tests/game/TestTemplate.h"

#include <gtest/gtest.h>

using Pebblestone::EaseFunctions, Pebblestone::EaseType;

namespace {

class SplineTest : public testing::Test {
protected:
    /// 5 units straight, then 3 along a curve that happens to be straight.
    static constexpr auto text = R"(
        <object name="path" position="10 0 0">
            <BezierSpline>
                <_groupList pointList="3 4 0"/>
                <_groupList pointList="4 4 0; 5 4 0; 6 4 0" speed="3"/>
            </BezierSpline>
            <object name="hare"><SplineMoverSpeed _target="hare" _spline="path" _baseSpeed="1"/></object>
            <object name="tortoise"><SplineWalker spline="path" duration="1" mode="PingPong" lookForward="true"/></object>
        </object>)";
    Object& root = testTemplate("path", text)->make();
    BezierSpline& path = *root.get<BezierSpline>();
    static void pass(float seconds) {
        for (int i = 0; i < int(seconds * 20 + 0.5f); i++) runFrame(0.05f, Drawing::Off);
    }
    ~SplineTest() override { root.destroyNow(); }
};

} // namespace

TEST_F(SplineTest, FindsPlacesByTheirDistance) {
    EXPECT_FLOAT_EQ(path.GetTotalDistance(), 8);
    int piece;
    float progress;
    EXPECT_TRUE(path.GetGroupIndexProgress(2.5f, piece, progress));
    EXPECT_EQ(piece, 0);
    EXPECT_FLOAT_EQ(progress, 0.5f);
    EXPECT_TRUE(path.GetGroupIndexProgress(6.5f, piece, progress));
    EXPECT_EQ(piece, 1);
    EXPECT_NEAR(progress, 0.5f, 1e-5f);
    EXPECT_LT(distance(path.GetSplineGroupPosition(progress, piece), Vec3(14.5f, 4, 0)), 1e-4f);
    EXPECT_FALSE(path.GetGroupIndexProgress(9, piece, progress));
}

TEST_F(SplineTest, MoversRunByPieceOrWalkToAndFro) {
    const Transform &hare = root.find("hare")->transform(), &tortoise = root.find("tortoise")->transform();
    root.find<SplineMoverSpeed>()->StartMove();
    root.find<SplineWalker>()->StartMove();
    pass(1.25f);
    EXPECT_LT(distance(tortoise.position(), path.GetPoint(0.75f)), 1e-3f);
    EXPECT_LT(distance(tortoise.forward(), {-1, 0, 0}), 1e-3f) << "it is on its way back";
    pass(4.25f);
    EXPECT_LT(distance(hare.position(), {14.5f, 4, 0}), 0.01f) << "5 seconds, and half a second at thrice the speed";
    pass(5);
    EXPECT_GT(hare.position().x, 15.7f) << "it has stopped at the end";
}

TEST(EaseFunctions, GoOnBeyondTheEndAndOnlyNearlyReachIt) {
    struct {
        EaseType type;
        float progress, value;
    } cases[] = {
        {EaseType::Linear, 1.5f, 100},
        {EaseType::OutQuad, 1.5f, 75},
        {EaseType::InExpo, 0, 0.0976f},
        {EaseType::OutExpo, 1, 99.9023f},
        {EaseType::InElastic, 0, 0},
        {EaseType::InElastic, 1, 100},
        {EaseType::InOutSine, 0.25f, 14.6447f},
        {EaseType::InOutBack, 0.25f, -9.9682f},
        {EaseType::OutCirc, 2.5f, 0},
    };
    for (auto& [type, progress, value] : cases)
        EXPECT_NEAR(EaseFunctions::GetEasingFunction(type)(0, 100, progress), value, 1e-3f) << int(type);
}
