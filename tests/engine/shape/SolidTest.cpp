/*
 * Checks solids from each of the shape makers in two ways: their surface has no gaps, and their
 * volume is close to the one worked out by hand. The volume carries a sign, so a solid turned
 * inside out fails as well.
 */
#include "engine/shape/Solid.h"

#include <gtest/gtest.h>
#include <map>

using namespace engine;

namespace {

/// Every edge belongs to two triangles that run along it in opposite directions.
bool isClosed(const Solid& solid) {
    // Counts edges by direction: an edge from 3 to 7 has to occur once, and so does the one from 7
    // to 3.
    std::map<std::pair<int, int>, int> edges;
    for (size_t i = 0; i < solid.triangles.size(); i += 3)
        for (int k = 0; k < 3; k++) edges[{solid.triangles[i + k], solid.triangles[i + (k + 1) % 3]}]++;
    for (auto& [edge, count] : edges)
        if (count != 1 || !edges.contains({edge.second, edge.first})) return false;
    // A solid without triangles has no open edge either, but does not pass for closed.
    return !edges.empty();
}

/// Negative when the triangles face inwards.
float volume(const Solid& solid) {
    float sum = 0;
    for (size_t i = 0; i < solid.triangles.size(); i += 3) {
        Vec3 a = solid.points[solid.triangles[i]], b = solid.points[solid.triangles[i + 1]];
        // The signed volume of the pyramid from the origin to the triangle. What lies outside a
        // closed solid cancels out, wherever the origin is.
        sum += dot(a, cross(b, solid.points[solid.triangles[i + 2]])) / 6;
    }
    return sum;
}

const std::vector<Vec2> notched{{0, -1}, {2, -1}, {2, 1}, {0, 1}, {1, 0}}; // bends inwards on one side

} // namespace

TEST(Solid, IsClosedAndFacesOutwards) {
    struct Case {
        const char* name;
        Solid solid;
        float volume;
    };
    const float round = 4 * pi / 3;
    // The notched outline has an area of 4 - 1 = 3, so 6 at a height of 2. The bent tube has 8
    // steps for each of 2 stretches, hence 17 radii.
    for (const Case& c : std::initializer_list<Case>{
             {"cylinder", lathe({{0, 0}, {1, 0}, {1, 2}, {0, 2}}, 64), 2 * pi},
             {"cone", lathe({{0, 0}, {1, 0}, {0, 3}}, 64), pi},
             {"ring", lathe({{2, -1}, {3, -1}, {3, 1}, {2, 1}, {2, -1}}, 64), 10 * pi},
             {"box", roundedBox({1, 2, 3}, 0, 1), 6},
             {"ball of a box", roundedBox({2, 2, 2}, 1, 8), round},
             {"pill", roundedBox({2, 4, 2}, 1, 8), round + 2 * pi},
             {"icosphere", icosphere(3), round},
             {"prism", prism(notched, 2, 0, 1), 6},
             {"rounded prism", prism(curveThrough(notched, 4, true), 2, 0.1f, 3), 7.6f},
             {"tube", tube({{0, 0, 0}, {0, 2, 0}}, {1, 1}, 64), round + 2 * pi},
             {"bent tube", tube(curveThrough({{0, 0, 0}, {0, 2, 0}, {2, 3, 1}}, 8, false), std::vector(17, 0.1f), 12),
              0.14f}}) {
        EXPECT_TRUE(isClosed(c.solid)) << c.name;
        // A tenth of leeway, since flat faces cut corners off round shapes.
        EXPECT_NEAR(volume(c.solid), c.volume, c.volume * 0.1f) << c.name;
    }
}
