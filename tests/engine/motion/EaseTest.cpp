/*
 * Checks easing functions at chosen points.
 */
#include "engine/motion/Ease.h"

#include <gtest/gtest.h>

using engine::Ease;

TEST(Ease, CurvesBetweenExactEnds) {
    struct {
        Ease ease;
        float progress, value;
    } cases[] = {
        {Ease::Linear, 1.5f, 1},
        {Ease::OutQuad, 0.5f, 0.75f},
        {Ease::InExpo, 0, 0},
        {Ease::OutExpo, 1, 1},
        {Ease::OutElastic, 1, 1},
        {Ease::InOutSine, 0.25f, 0.146447f},
        {Ease::InOutBack, 0.25f, -0.099682f},
    };
    // Progress beyond 1 is clamped, and InExpo must give 0 at its start, where the bare formula
    // leaves 2^-10.
    for (auto& [ease, progress, value] : cases) EXPECT_NEAR(eased(ease, progress), value, 1e-5f) << int(ease);
}
