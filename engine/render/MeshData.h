#pragma once

#include "engine/math/Bounds.h"
#include "engine/math/Color.h"

#include <cstdint>
#include <vector>

namespace engine {

/// As small as the graphics chip takes it: the world has a million of them.
struct Vertex {
    /// With a `normal` of zero the triangles around it are shaded flat. Its `color` counts times the material's; `glow`
    /// is how much of that shines by itself, `sway` how far the wind moves it, both 0 to 1.
    Vertex(Vec3 position = {}, Vec3 normal = {}, Color color = white, Vec2 uv = {}, float glow = 0, float sway = 0);

    Vec3 normal() const { return Vec3(normalAndSway[0], normalAndSway[1], normalAndSway[2]) / 127; }
    void setNormal(Vec3 normal);
    bool operator==(const Vertex&) const = default;

    Vec3 position;
    int8_t normalAndSway[4];
    uint8_t colorAndGlow[4];
    Vec2 uv;
};

/// Triangles on the CPU: what meshes, colliders and walkable ground are built from. Each three indices are a triangle
/// whose corners run clockwise seen from outside, so that cross(b - a, c - a) points out.
struct MeshData {
    std::vector<Vertex> vertices;
    std::vector<uint32_t> indices;

    Bounds bounds() const;
    bool operator==(const MeshData&) const = default;
};

} // namespace engine
