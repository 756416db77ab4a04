#pragma once

#include "engine/math/Vector.h"

#include <vector>

namespace engine {

/// A way over the land. Its points lie on the ground; the first is the start or the land nearest to it, the last the
/// goal or the land nearest to it.
struct Path {
    bool error = false; ///< there is no way, and no points
    std::vector<Vec3> points;
};

} // namespace engine
