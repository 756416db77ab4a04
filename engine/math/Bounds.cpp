/*
 * Grows boxes, finds their nearest points and fits new ones around turned ones.
 */
#include "engine/math/Bounds.h"

namespace engine {

void Bounds::add(Vec3 point) {
    min = {std::min(min.x, point.x), std::min(min.y, point.y), std::min(min.z, point.z)};
    max = {std::max(max.x, point.x), std::max(max.y, point.y), std::max(max.z, point.z)};
}

void Bounds::add(const Bounds& other) {
    // The corners of an empty box lie at opposite extremes and would stretch this one over
    // everything.
    if (other.empty()) return;
    add(other.min);
    add(other.max);
}

Vec3 Bounds::nearest(Vec3 point) const {
    return {clamp(point.x, min.x, max.x), clamp(point.y, min.y, max.y), clamp(point.z, min.z, max.z)};
}

Bounds Bounds::moved(const Mat4& pose) const {
    if (empty()) return {};
    const float* m = pose.m;
    Vec3 middle = pose.point(center()), half = size() * 0.5f;
    // Absolute values give the furthest reach on each axis: a quarter turn about z makes half
    // sizes 2, 1, 0 into 1, 2, 0.
    Vec3 reach{std::fabs(m[0]) * half.x + std::fabs(m[4]) * half.y + std::fabs(m[8]) * half.z,
               std::fabs(m[1]) * half.x + std::fabs(m[5]) * half.y + std::fabs(m[9]) * half.z,
               std::fabs(m[2]) * half.x + std::fabs(m[6]) * half.y + std::fabs(m[10]) * half.z};
    return {middle - reach, middle + reach};
}

} // namespace engine
