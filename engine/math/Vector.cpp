/*
 * Measures angles between directions and steps a point towards another without passing it.
 */
#include "engine/math/Vector.h"

namespace engine {

float angleBetween(Vec3 a, Vec3 b) {
    float lengths = std::sqrt(dot(a, a) * dot(b, b));
    if (lengths < 1e-15f) return 0;
    // Rounding can push the cosine past 1, where acos gives NaN.
    return std::acos(clamp(dot(a, b) / lengths, -1.f, 1.f)) / degrees;
}

float signedAngle(Vec3 a, Vec3 b, Vec3 axis) {
    float angle = angleBetween(a, b);
    return dot(axis, cross(a, b)) < 0 ? -angle : angle;
}

Vec3 moveTowards(Vec3 from, Vec3 to, float maxDelta) {
    float away = distance(from, to);
    return away <= maxDelta || away == 0 ? to : from + (to - from) * (maxDelta / away);
}

} // namespace engine
