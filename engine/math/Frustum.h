#pragma once

#include "engine/math/Bounds.h"

namespace engine {

/// What a camera or a light can see: the space within the six planes of its matrix.
class Frustum {
public:
    explicit Frustum(const Mat4& viewProjection);
    /// False only when nothing of it can be seen, wherever it is on its `way`.
    bool touches(const Bounds& bounds, Vec3 way = {}) const;
    /// 1 for a point that is seen, and less the farther it lies outside, down to 0 from `reach` on.
    float nearness(Vec3 point, float reach) const;

private:
    Vec4 planes_[6];
};

} // namespace engine
