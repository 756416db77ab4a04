#pragma once

#include "engine/math/Bounds.h"
#include "engine/render/RenderTarget.h"

#include <array>
#include <optional>

namespace engine {

/// What the sun sees: whatever lies behind is in the shade.
class SunShadow {
public:
    /// Looks along `direction` at what a camera that faces `ahead` sees down to the height `ground`. `casters` is the
    /// box around all that can throw a shadow.
    void fit(Vec3 direction, Vec3 ahead, const Mat4& viewProjection, const Bounds& casters, float ground, int size);
    /// What is drawn next goes here.
    void bind() const;

    const Texture& texture() const { return targets_[shape_]->depth(); }
    /// From the world to its picture, 0 to 1 each way.
    Mat4 toTexture() const;
    const Mat4& matrix() const { return matrix_; }
    float texel() const { return texel_; } ///< how large one is in the world

private:
    Mat4 matrix_;
    float texel_ = 0;
    std::array<std::optional<RenderTarget>, 3> targets_; ///< wide, square and long ones, for cameras that take turns
    size_t shape_ = 0;                                   ///< which of them is in use
};

} // namespace engine
