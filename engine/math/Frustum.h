#pragma once

#include "engine/math/Bounds.h"

namespace engine {

/// What a camera or a light can see: the space within the six planes of its matrix.
class Frustum {
public:
    explicit Frustum(const Mat4& viewProjection);
    /// False only when nothing of it can be seen.
    bool touches(const Bounds& bounds) const;

private:
    Vec4 planes_[6];
};

} // namespace engine
