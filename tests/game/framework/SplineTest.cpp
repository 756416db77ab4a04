/*
 * Measures paths against lengths worked out by hand: GetPoint turns a share of the length into a
 * place, and ShareAfter turns a share of the time into a share of the length.
 */
#include "game/framework/motion/BezierSpline.h"
#include "tests/game/TestTemplate.h"

#include <gtest/gtest.h>

/// 5 units straight, then 3 along a curve that happens to be straight.
TEST(BezierSpline, FindsPlacesByTheirShareOfTheWay) {
    Object& root = testTemplate("path", R"(
        <object position="10 0 0">
            <BezierSpline><_groupList pointList="3 4 0"/> <_groupList pointList="4 4 0; 5 4 0; 6 4 0"/></BezierSpline>
        </object>)")
                       ->make();
    const BezierSpline& path = *root.get<BezierSpline>();
    // 2.5 of 8 units is the middle of the first piece, (1.5, 2, 0), moved by the object's own 10
    // along x.
    EXPECT_LT(distance(path.GetPoint(2.5f / 8), {11.5f, 2, 0}), 1e-4f);
    EXPECT_LT(distance(path.GetPoint(6.5f / 8), {14.5f, 4, 0}), 1e-4f);
    // A share beyond 1 stays at the end.
    EXPECT_LT(distance(path.GetPoint(2), {16, 4, 0}), 1e-4f);
    EXPECT_NEAR(path.ShareAfter(0.3f), 0.3f, 1e-4f);
    root.destroyNow();
}

TEST(BezierSpline, IsSlowUphillAndFastDownhill) {
    Object& root = testTemplate("hill", R"(
        <object><BezierSpline><_groupList pointList="3 4 0" speed=".5"/> <_groupList pointList="6 0 0" speed="2"/></BezierSpline>
        </object>)")
                       ->make();
    const BezierSpline& path = *root.get<BezierSpline>();
    // 5 units at speed 0.5 take 10, the next 5 at speed 2 take 2.5, and 10 of 12.5 is 0.8.
    EXPECT_NEAR(path.ShareAfter(0.8f), 0.5f, 1e-4f) << "up takes four times as long";
    EXPECT_LT(path.ShareAfter(0.4f), 0.3f);
    EXPECT_NEAR(path.ShareAfter(1), 1, 1e-4f);
    root.destroyNow();
}
