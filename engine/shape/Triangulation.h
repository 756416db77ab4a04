#pragma once

#include "engine/math/Vector.h"

#include <vector>

namespace engine {

/// Triangles between scattered points, three indices each and counter-clockwise, as little pointed as can be
/// (Delaunay's). No two points may lie at the same place.
std::vector<int> triangulate(const std::vector<Vec2>& points);

} // namespace engine
