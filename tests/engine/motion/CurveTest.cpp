/*
 * Parses curves from text and samples them, checking the values at and between keys, the default
 * shape, and which texts are refused.
 */
#include "engine/motion/Curve.h"

#include "engine/fields/ValueTypes.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(CurveTest, GoesFromKeyToKey) {
    Curve flicker = parsed<Curve>("0 1; 0.5 2; 2 2; 3 0 0 -1");
    for (auto [time, value] : {std::pair(-1.f, 1.f), {0, 1}, {0.5f, 2}, {1.2f, 2}, {2, 2}, {3, 0}, {9, 0}})
        EXPECT_FLOAT_EQ(flicker.at(time), value) << time;
    for (float time = 0; time < 3; time += 0.01f) {
        EXPECT_LE(flicker.at(time), 2 + 1e-5f) << "never beyond its keys, at " << time;
        EXPECT_GE(flicker.at(time), -1e-5f);
    }
    // The third number is the slope at a key. A slope of 8 adds 8 * 0.125 = 1 in the middle of a
    // cubic between two zeros.
    Curve steep = parsed<Curve>("0 0 8; 1 0 0");
    EXPECT_FLOAT_EQ(steep.at(0.5f), 1) << "unless it is told to";
    EXPECT_FLOAT_EQ(parsed<Curve>(flicker.toText()).at(0.2f), flicker.at(0.2f));
    EXPECT_EQ(Curve().at(1), 0);
    for (const char* bad : {"1", "1 2 3 4 5", "0 x", "1 0; 1 2", "0 1;"})
        EXPECT_THROW(parsed<Curve>(bad), Error) << bad;
}
