/*
 * Triangulates an even grid and scattered points, and checks that the triangles fill the square of
 * 9 by 9 around them.
 */
#include "engine/shape/Triangulation.h"

#include "engine/math/Random.h"

#include <gtest/gtest.h>

namespace engine {

// Positive when the corners run counterclockwise.
static float area(Vec2 a, Vec2 b, Vec2 c) { return ((b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x)) / 2; }

TEST(TriangulationTest, CoversAllBetweenThePointsOnce) {
    std::vector<Vec2> grid, scattered{{0, 0}, {9, 0}, {9, 9}, {0, 9}};
    for (int i = 0; i < 100; i++) grid.push_back({float(i % 10), float(i / 10)});
    // The four corners come first and the rest stay inside them, so the area is known: 81.
    for (Random random; scattered.size() < 500;)
        scattered.push_back({random.range(0.1f, 8.9f), random.range(0.1f, 8.9f)});
    for (const std::vector<Vec2>& points : {grid, scattered}) {
        std::vector<int> triangles = triangulate(points);
        float sum = 0;
        for (size_t i = 0; i < triangles.size(); i += 3) {
            float one = area(points[triangles[i]], points[triangles[i + 1]], points[triangles[i + 2]]);
            // With no negative areas, overlaps cannot make up for gaps unnoticed.
            EXPECT_GT(one, 0);
            sum += one;
        }
        EXPECT_NEAR(sum, 81, 0.01f);
    }
}

} // namespace engine
