#pragma once

#include "engine/math/Bounds.h"

namespace engine {

/// What a camera or a light can see: the space within the six planes of its matrix.
class Frustum {
public:
    explicit Frustum(const Mat4& viewProjection);
    /// False only when nothing of it can be seen, wherever it is on its `way`.
    bool touches(const Bounds& bounds, Vec3 way = {}) const;

private:
    Vec4 planes_[6];
};

} // namespace engine
