#include "engine/render/SunShadow.h"

#include "engine/math/Quat.h"

#include <GLES3/gl3.h>

namespace engine {

/// The box, in the space of `turn`, around what a camera that faces `ahead` sees between two heights, as far as `end`
/// that way.
static Bounds seenBetween(float low, float high, Vec3 ahead, float end, const Mat4& viewProjection, Quat turn) {
    Mat4 toWorld = viewProjection.inverse();
    Vec3 corners[8];
    for (int i = 0; i < 8; i++) {
        Vec4 corner = toWorld.project({i & 1 ? 1.f : -1.f, i & 2 ? 1.f : -1.f, i & 4 ? 1.f : -1.f});
        corners[i] = {corner.x, corner.y, corner.z};
    }
    for (int i = 0; i < 4; i++) {
        Vec3 near = corners[i], away = corners[i + 4] - near;
        corners[i + 4] = near + away * clamp((end - dot(near, ahead)) / dot(away, ahead), 0.f, 1.f);
    }
    Bounds seen;
    for (int i = 0; i < 8; i++)
        for (int axis : {1, 2, 4}) { // each edge of what the camera sees, cut at both heights
            if (i & axis) continue;
            Vec3 a = corners[i], b = corners[i | axis];
            if (a.y > b.y) std::swap(a, b);
            if (b.y < low || a.y > high) continue;
            float rise = std::max(b.y - a.y, 1e-6f);
            seen.add(turn * lerp(a, b, (low - a.y) / rise));
            seen.add(turn * lerp(a, b, (high - a.y) / rise));
        }
    return seen;
}

/// So that the long side of what a camera sees lies along its picture. It turns in steps, as each moves all edges.
static Quat turnFor(Vec3 direction, Vec3 ahead) {
    constexpr float step = 15 * degrees;
    float yaw = std::round(std::atan2(ahead.x, ahead.z) / step) * step;
    return Quat::look(direction, {std::sin(yaw), 0, std::cos(yaw)}).inverse();
}

void SunShadow::fit(Vec3 direction, Vec3 ahead, const Mat4& viewProjection, const Bounds& casters, float ground,
                    int size) {
    Quat turn = turnFor(direction, ahead);
    const Vec3 fall = direction * ((casters.max.y - ground) / std::max(-direction.y, 0.05f));
    const Vec3 farthest{ahead.x > 0 ? casters.max.x : casters.min.x, ahead.y > 0 ? casters.max.y : casters.min.y,
                        ahead.z > 0 ? casters.max.z : casters.min.z};
    const float end = dot(farthest, ahead) + std::max(dot(fall, ahead), 0.f); // of all shadows
    Bounds seen = seenBetween(ground, casters.max.y, ahead, end, viewProjection, turn);
    Bounds all = casters.moved(Mat4::pose({}, turn, {1, 1, 1}));
    for (float Vec3::*axis : {&Vec3::x, &Vec3::y}) {
        seen.min.*axis = clamp(seen.min.*axis, all.min.*axis, all.max.*axis); // it may see nothing of them
        seen.max.*axis = std::max(std::min(seen.max.*axis, all.max.*axis), seen.min.*axis + 0.1f);
    }

    // Where texels are much longer than wide, edges that run across them look like saws.
    const Vec3 length = seen.size();
    const float doublings = clamp(std::round(std::log2(length.y / length.x) / 2), -1.f, 1.f);
    const Vec2 texels{float(size) / std::exp2(doublings), float(size) * std::exp2(doublings)};
    shape_ = size_t(doublings + 1);
    if (!targets_[shape_] || targets_[shape_]->size() != texels)
        targets_[shape_].emplace(int(texels.x), int(texels.y), RenderTarget::Holds::Shadow);
    texel_ = 0;
    for (auto [axis, count] : {std::pair{&Vec3::x, texels.x}, std::pair{&Vec3::y, texels.y}}) {
        // Whole steps, so that edges of shadows stand still while the camera moves.
        float step = std::exp2(std::ceil(std::log2(length.*axis / 32) * 8) / 8);
        float texel = step * 33 / count;
        texel_ = std::max(texel_, texel);
        seen.min.*axis = std::floor((seen.min.*axis - step / 2) / texel) * texel;
        seen.max.*axis = seen.min.*axis + step * 33;
    }
    Mat4 look = Mat4::orthographic(seen.min.x, seen.max.x, seen.min.y, seen.max.y, all.min.z - 1, seen.max.z + 1);
    matrix_ = look * Mat4::pose({}, turn, {1, 1, 1});
}

void SunShadow::bind() const {
    targets_[shape_]->bind();
    glClear(GL_DEPTH_BUFFER_BIT);
}

Mat4 SunShadow::toTexture() const { return Mat4::pose({0.5f, 0.5f, 0.5f}, {}, {0.5f, 0.5f, 0.5f}) * matrix_; }

} // namespace engine
