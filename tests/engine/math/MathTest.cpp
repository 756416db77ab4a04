/*
 * Pins down conventions of the engine's mathematics: z points forward, angles are in degrees, and
 * projected depth runs from -1 to 1. Random draws and big integers are tried at their limits,
 * where a range is empty or a value outgrows its type.
 */
#include "engine/fields/Error.h"
#include "engine/math/BigInteger.h"
#include "engine/math/Mat4.h"
#include "engine/math/Random.h"

#include <gtest/gtest.h>
#include <limits>

using namespace engine;

static void expectNear(Vec3 a, Vec3 b) { EXPECT_LT(distance(a, b), 1e-4f) << a.x << " " << a.y << " " << a.z; }

TEST(Math, PitchLooksDownAndYawTurnsToTheRight) {
    expectNear(Quat::euler(0, 90, 0) * Vec3{0, 0, 1}, {1, 0, 0});
    expectNear(Quat::euler(90, 0, 0) * Vec3{0, 0, 1}, {0, -1, 0});
    // At a pitch of 90 yaw and roll turn about the same axis, so many angles fit; the answer
    // expected has no roll.
    for (Vec3 angles : {Vec3{10, 20, 30}, Vec3{350, 200, 5}, Vec3{90, 40, 0}, Vec3{}})
        expectNear(Quat::euler(angles).angles(), angles);
    // Straight up is the hard case, as looking along the upward axis leaves the sideways direction
    // open.
    for (Vec3 forward : {Vec3{1, 2, 3}, Vec3{0, 1, 0}, Vec3{0, 0, -1}, Vec3{-1, 0, 0}})
        expectNear(Quat::look(forward) * Vec3{0, 0, 1}, normalized(forward));
    expectNear(Quat::look({}) * Vec3{0, 0, 1}, {0, 0, 1});
}

TEST(Math, AMatrixUndoesItself) {
    Mat4 pose = Mat4::pose({1, -2, 3}, Quat::euler(10, 200, 30), {2, 0.5f, -3});
    expectNear(pose.inverse().point(pose.point({4, 5, 6})), {4, 5, 6});
    Mat4 camera = Mat4::perspective(60, 0.5f, 0.1f, 100);
    EXPECT_NEAR(camera.project({0, 0, 0.1f}).z, -1, 1e-4f);
    EXPECT_NEAR(camera.project({0, 0, 100}).z, 1, 1e-4f);
    EXPECT_LT(camera.project({0, 0, -5}).w, 0) << "behind the camera";
}

TEST(Math, DrawsReachTheirEndsAndNoFurther) {
    Random source(7);
    int counts[4] = {};
    for (int i = 0; i < 40000; i++) counts[source.below(4)]++;
    // Chance strays by about 87 here, so 400 is ample, and the fixed seed repeats the same draws.
    for (int count : counts) EXPECT_NEAR(count, 10000, 400);
    EXPECT_EQ(source.below(0), 0);
    EXPECT_EQ(source.range(5, 2), 5);
    // This range has 2^32 values, more than an int can count.
    EXPECT_GE(source.range(std::numeric_limits<int>::min(), std::numeric_limits<int>::max()), INT32_MIN);
    EXPECT_EQ(source.range(0.3f, 0.3f), 0.3f);
}

TEST(BigInteger, CountsBeyondEveryLimit) {
    BigInteger gold = BigInteger::fromText("-00123456789012345678901234567890");
    EXPECT_EQ(gold.toText(), "-123456789012345678901234567890");
    // Rounding down instead would give -110.
    EXPECT_EQ((gold / 1000 * 1000 - gold).toText(), "890") << "division cuts toward zero";
    // Values beyond an int stop at its nearest limit.
    EXPECT_EQ(gold.toInt(), INT32_MIN);
    EXPECT_EQ(BigInteger(1e30).toText(), "1000000000000000019884624838656");
    EXPECT_EQ(BigInteger(-1.9).toInt(), -1);
    EXPECT_EQ(BigInteger(std::numeric_limits<double>::quiet_NaN()), 0);
    EXPECT_EQ(BigInteger(10).power(400).toDouble(), std::numeric_limits<double>::infinity());
    for (const char* text : {"", "-", "1.5", "0x10", " 1", "1e5"}) EXPECT_FALSE(BigInteger::parse(text)) << text;
    EXPECT_THROW(gold / 0, Error);
}
