#pragma once

#include "engine/math/Vector.h"

namespace engine {

/// A straight line with a beginning and no end. The direction has length 1.
struct Ray {
    Vec3 origin, direction;

    Vec3 at(float distance) const { return origin + direction * distance; }
};

} // namespace engine
