#pragma once

#include "engine/math/Mat4.h"

#include <limits>

namespace engine {

/// The box around something, along the axes. A new one holds nothing.
struct Bounds {
    static constexpr float far = std::numeric_limits<float>::max();
    Vec3 min{far, far, far}, max{-far, -far, -far};

    bool empty() const { return min.x > max.x; }
    Vec3 center() const { return (min + max) * 0.5f; }
    Vec3 size() const { return max - min; }

    void add(Vec3 point);
    void add(const Bounds& other);
    /// The point of the box that is nearest to another, itself when that lies inside.
    Vec3 nearest(Vec3 point) const;
    /// The box around this one after it was turned and moved.
    Bounds moved(const Mat4& pose) const;
};

} // namespace engine
