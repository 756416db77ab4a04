#pragma once

#include "engine/math/Bounds.h"
#include "engine/math/Color.h"

#include <cstdint>
#include <vector>

namespace engine {

struct Vertex {
    Vec3 position;
    Vec3 normal; ///< zero: the triangles around it are shaded flat
    Color color; ///< times the material's
    Vec2 uv;
    float glow = 0; ///< 0 to 1: how much of its colour shines by itself
    float sway = 0; ///< 0 to 1: how far the wind moves it
};

/// Triangles on the CPU: what meshes, colliders and walkable ground are built from. Each three indices are a triangle
/// whose corners run clockwise seen from outside, so that cross(b - a, c - a) points out.
struct MeshData {
    std::vector<Vertex> vertices;
    std::vector<uint32_t> indices;

    Bounds bounds() const;
    /// Adds another's triangles, moved by `pose`.
    void append(const MeshData& other, const Mat4& pose = {});
};

} // namespace engine
