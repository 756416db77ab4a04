/*
 * Thins out meshes at growing errors and checks what has to survive: area, brightness, small
 * things, thin layers and closed surfaces. simplify() gives indices into the vertices of the mesh
 * it was made from, three to a triangle, so the checks look up places and colours there. One
 * simplifier serves several errors in turn.
 */
#include "engine/render/Simplifier.h"

#include "engine/object/Object.h"
#include "engine/render/MeshRenderer.h"
#include "tests/engine/ReadTemplate.h"

#include <gtest/gtest.h>
#include <map>

using namespace engine;

static MeshData meshOf(const std::string& text) {
    // Returned by value, so the mesh outlives the template it was read from.
    return readTemplate(text)->prototype().get<MeshRenderer>()->mesh()->data();
}

/// A towel on the beach, with what lies on it.
TEST(Simplifier, KeepsThinThingsFlatBrightAndWhole) {
    const MeshData mesh = meshOf(R"x(<object>
        <box color="#fff" size="1 .04 2" round=".015"/>
        <box color="#f00" size="1 .04 .3" round=".015" position="0 .005 .4"/>
        <sphere color="#00f" radius=".05" position="0 .07 -.4"/></object>)x");
    Simplifier simplifier(mesh);
    size_t last = mesh.indices.size();
    for (float error : {0.012f, 0.03f, 0.06f}) {
        const std::vector<uint32_t> triangles = simplifier.simplify(error);
        // Each larger error must leave fewer triangles than the one before.
        EXPECT_LT(triangles.size(), last);
        last = triangles.size();
        float top = 0, light = 0, blue = 0;
        for (size_t i = 0; i < triangles.size(); i += 3) {
            auto corner = [&](size_t k) -> const Vertex& { return mesh.vertices[triangles[i + k]]; };
            // As long as twice the area of the triangle; its y is twice the area seen from above.
            const Vec3 normal = cross(corner(1).position - corner(0).position, corner(2).position - corner(0).position);
            // Little red marks the blue ball, as white and red both have it in full.
            if (corner(0).colorAndGlow[0] < 10) blue += length(normal) / 2;
            // Keeps what faces up within some 26 degrees, whose cosine is 0.9.
            if (corner(0).colorAndGlow[0] < 10 || normal.y < 0.9f * length(normal)) continue;
            top += normal.y / 2;
            // The area, normal.y / 2, times a third for each corner. With normals straight up,
            // light would equal top.
            for (size_t k = 0; k < 3; k++) light += corner(k).normal().y * normal.y / 6;
        }
        // 1 x 2 for the towel and 1 x 0.3 for the stripe, which lies above it and counts as well.
        EXPECT_NEAR(top, 2.3f, 0.15f) << error;
        EXPECT_GT(light, 0.8f * top) << "it is bright from above, at " << error;
        EXPECT_GT(blue, 0.002f) << "a small thing is still there at " << error;
    }
}

TEST(Simplifier, AFaceStaysAboveTheHead) {
    const MeshData mesh = meshOf(R"x(<object>
        <sphere color="#006" scale=".6 .52 .52" sides="32"/>
        <sphere color="#fff" scale=".6 .52 .52" patch="27 30" toward="21 -8" lift=".012"/></object>)x");
    auto areaOf = [&](const std::vector<uint32_t>& triangles) {
        float white = 0;
        for (size_t i = 0; i < triangles.size(); i += 3) {
            auto place = [&](size_t k) { return mesh.vertices[triangles[i + k]].position; };
            if (mesh.vertices[triangles[i]].colorAndGlow[0] > 100)
                white += length(cross(place(1) - place(0), place(2) - place(0))) / 2;
        }
        return white;
    };
    const float face = areaOf(mesh.indices);
    // Without a face at the start, the comparison below would hold for nothing.
    EXPECT_GT(face, 0.1f);
    Simplifier simplifier(mesh);
    // Exactly equal: the face must not be thinned at all, though an error of 0.05 is four times
    // its lift of 0.012.
    for (float error : {0.008f, 0.02f, 0.05f}) EXPECT_EQ(areaOf(simplifier.simplify(error)), face) << error;
}

/// Where its colour changes, too.
TEST(Simplifier, LandHasNoSlits) {
    const MeshData mesh = meshOf(R"x(<object>
        <Land outline="6 0;4 4;0 6;-5 4;-6 0;-4 -5;0 -6;4 -4">
            <shore at="-1" height="-2" color="#cc8"/><shore at=".5" height="-1" color="#cc8"/>
            <shore at=".5" height="-1" color="#840"/><shore at=".6" height="0" color="#840"/>
            <shore at=".6" height="0" color="#8c8"/><shore at="1" height="0" color="#8c8"/>
        </Land></object>)x");
    Simplifier simplifier(mesh);
    for (float error : {0.008f, 0.012f, 0.017f}) {
        const std::vector<uint32_t> triangles = simplifier.simplify(error);
        EXPECT_LT(triangles.size(), mesh.indices.size());
        // Edges are known by the places of their ends, not by indices, since vertices at one place
        // may differ in colour.
        std::map<std::array<float, 6>, int> sidesOfEdge;
        for (size_t i = 0; i < triangles.size(); i++) {
            Vec3 a = mesh.vertices[triangles[i]].position;
            // The third corner leads back to the first: from index 5 to 3.
            Vec3 b = mesh.vertices[triangles[i % 3 == 2 ? i - 2 : i + 1]].position;
            // Puts the ends in a fixed order, as two neighbours run along their common edge in
            // opposite directions.
            if (std::tie(a.x, a.y, a.z) > std::tie(b.x, b.y, b.z)) std::swap(a, b);
            sidesOfEdge[{a.x, a.y, a.z, b.x, b.y, b.z}]++;
        }
        // An edge with a single side is open. That is allowed only at the outermost shore, at
        // height -2.
        for (const auto& [edge, sides] : sidesOfEdge)
            if (sides == 1) EXPECT_EQ(edge[1], -2) << "a slit at " << edge[0] << " " << edge[2] << ", error " << error;
    }
}
