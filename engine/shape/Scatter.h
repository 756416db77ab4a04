#pragma once

#include "engine/math/Vector.h"

#include <cstdint>
#include <unordered_map>
#include <vector>

namespace engine {

/// Collects points that keep their distance from one another.
class Scatter {
public:
    /// `widest` is the largest distance that will be asked for.
    explicit Scatter(float widest)
        : widest_(widest) {}

    /// Leaves the point out when an earlier one is nearer than `gap`.
    void add(Vec2 point, float gap);
    const std::vector<Vec2>& points() const { return points_; }

private:
    float widest_;
    std::vector<Vec2> points_;
    std::unordered_map<int64_t, std::vector<Vec2>> cells_;
};

} // namespace engine
