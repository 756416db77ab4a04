#pragma once

#include "engine/math/Bounds.h"

#include <string>
#include <vector>

namespace engine {

/// Land is cut into square tiles, so that a change costs only the tiles it touches.
struct TilePlace {
    int x = 0, z = 0;
    auto operator<=>(const TilePlace&) const = default;
};

inline constexpr float tileSize = 6;
/// Ground this far outside still shapes a tile.
inline constexpr float tileBorder = 0.6f;

inline constexpr Bounds unitCube{{-0.5f, -0.5f, -0.5f}, {0.5f, 0.5f, 0.5f}};

/// The mesh of a tile in the form that NavMesh takes; empty when nobody can walk there. `triangles` has three corners
/// for each, those of all ground within the tile and its border. Each cut makes a box, as it lies in the world, of the
/// cube of size 1 around the origin.
std::string buildTile(TilePlace place, const std::vector<Vec3>& triangles, const std::vector<Mat4>& cuts);

} // namespace engine
