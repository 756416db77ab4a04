/*
 * Feeds two quick taps before the first frame and checks that no phase is lost.
 */
#include "engine/device/Input.h"

#include <gtest/gtest.h>

using namespace engine;

/// Slow phones have few frames.
TEST(InputTest, ATapFasterThanAFrameBeginsInOneAndEndsInTheNext) {
    Input input;
    for (int tap = 0; tap < 2; tap++) {
        input.feedTouch(1, Touch::Phase::Began, {5, 5});
        input.feedTouch(1, Touch::Phase::Ended, {5, 5});
    }
    // Four events need four calls of next(), each showing one touch with one phase.
    for (auto phase : {Touch::Phase::Began, Touch::Phase::Ended, Touch::Phase::Began, Touch::Phase::Ended}) {
        input.next();
        ASSERT_EQ(input.touches().size(), 1u);
        EXPECT_EQ(input.touches()[0].phase, phase);
    }
    input.next();
    EXPECT_TRUE(input.touches().empty());
}
