/*
 * Builds rotations from angles, axes and directions, reads angles back and blends between two
 * rotations. A product applies its right factor first, and turning a vector needs a quaternion of
 * length 1, so the blends and `look` normalize at the end. As q and -q are the same turn,
 * comparing and blending mind the sign of the dot product.
 */
#include "engine/math/Quat.h"

namespace engine {

Quat Quat::euler(Vec3 angles) {
    return axis({0, 1, 0}, angles.y) * axis({1, 0, 0}, angles.x) * axis({0, 0, 1}, angles.z);
}

Quat Quat::axis(Vec3 axis, float angle) {
    // Half the angle goes in, as the product turns a vector by it twice: 90 about y gives {0,
    // 0.707, 0, 0.707}.
    Vec3 unit = normalized(axis);
    float half = angle * degrees / 2;
    float s = std::sin(half);
    return {unit.x * s, unit.y * s, unit.z * s, std::cos(half)};
}

Quat Quat::look(Vec3 forward, Vec3 up) {
    Vec3 z = normalized(forward);
    if (z == Vec3{}) return {};
    Vec3 x = normalized(cross(up, z));
    // With `up` along `forward` there is no sideways direction, so the roll is left to the
    // shortest turn.
    if (x == Vec3{}) return fromTo({0, 0, 1}, z);
    Vec3 y = cross(z, x);
    float trace = x.x + y.y + z.z;
    Quat q;
    // Each branch divides by four times a large component, so s stays near 2 or above. Facing -z
    // has trace -1 and gives {0, 1, 0, 0}.
    if (trace > 0) {
        float s = std::sqrt(trace + 1) * 2;
        q = {(y.z - z.y) / s, (z.x - x.z) / s, (x.y - y.x) / s, s / 4};
    } else if (x.x > y.y && x.x > z.z) {
        float s = std::sqrt(1 + x.x - y.y - z.z) * 2;
        q = {s / 4, (y.x + x.y) / s, (z.x + x.z) / s, (y.z - z.y) / s};
    } else if (y.y > z.z) {
        float s = std::sqrt(1 + y.y - x.x - z.z) * 2;
        q = {(y.x + x.y) / s, s / 4, (z.y + y.z) / s, (z.x - x.z) / s};
    } else {
        float s = std::sqrt(1 + z.z - x.x - y.y) * 2;
        q = {(z.x + x.z) / s, (z.y + y.z) / s, s / 4, (x.y - y.x) / s};
    }
    return normalized(q);
}

Quat Quat::fromTo(Vec3 from, Vec3 to) {
    Vec3 a = normalized(from), b = normalized(to);
    float cosine = dot(a, b);
    if (cosine > 0.999999f) return {};
    if (cosine < -0.999999f) {
        Vec3 side = cross({1, 0, 0}, a);
        return axis(length(side) < 1e-3f ? cross({0, 1, 0}, a) : side, 180);
    }
    Vec3 c = cross(a, b);
    // Sine and 1 + cosine of the whole angle, normalized, are sine and cosine of its half.
    // Opposite directions would give all zeros, hence the branch above.
    return normalized(Quat{c.x, c.y, c.z, 1 + cosine});
}

Vec3 Quat::angles() const {
    Vec3 forward = *this * Vec3{0, 0, 1}, side = *this * Vec3{1, 0, 0};
    float level = std::hypot(forward.x, forward.z);
    Vec3 radians{std::atan2(-forward.y, level), 0, 0};
    if (level > 1e-4f) {
        radians.y = std::atan2(forward.x, forward.z);
        radians.z = std::atan2(side.y, (*this * Vec3{0, 1, 0}).y);
    } else { // straight up or down, where yaw and roll are the same turn
        // Roll stays 0 here and yaw takes the whole turn.
        radians.y = std::atan2(-side.z, side.x);
    }
    auto positive = [](float angle) { return repeat(angle / degrees, 360.f); };
    return {positive(radians.x), positive(radians.y), positive(radians.z)};
}

Quat Quat::operator*(Quat o) const {
    return {w * o.x + x * o.w + y * o.z - z * o.y, w * o.y + y * o.w + z * o.x - x * o.z,
            w * o.z + z * o.w + x * o.y - y * o.x, w * o.w - x * o.x - y * o.y - z * o.z};
}

Vec3 Quat::operator*(Vec3 v) const {
    Vec3 u{x, y, z};
    Vec3 t = cross(u, v) * 2;
    return v + t * w + cross(u, t);
}

float dot(Quat a, Quat b) { return a.x * b.x + a.y * b.y + a.z * b.z + a.w * b.w; }

Quat normalized(Quat q) {
    float size = std::sqrt(dot(q, q));
    return size > 0 ? Quat{q.x / size, q.y / size, q.z / size, q.w / size} : Quat{};
}

float angleBetween(Quat a, Quat b) {
    // Rounding may pass 1, where acos gives NaN.
    float same = std::min(std::fabs(dot(a, b)), 1.f);
    return same > 0.999999f ? 0 : 2 * std::acos(same) / degrees;
}

static Quat mix(Quat a, Quat b, float ka, float kb) {
    return normalized(Quat{a.x * ka + b.x * kb, a.y * ka + b.y * kb, a.z * ka + b.z * kb, a.w * ka + b.w * kb});
}

Quat nlerp(Quat a, Quat b, float t) {
    t = clamp01(t);
    return mix(a, b, 1 - t, dot(a, b) < 0 ? -t : t);
}

Quat slerp(Quat a, Quat b, float t) {
    t = clamp01(t);
    float cosine = dot(a, b);
    float sign = cosine < 0 ? -1.f : 1.f;
    cosine = std::fabs(cosine);
    // Here s nears 0 and would spoil the division.
    if (cosine > 0.9995f) return nlerp(a, b, t);
    float angle = std::acos(cosine), s = std::sin(angle);
    return mix(a, b, std::sin((1 - t) * angle) / s, sign * std::sin(t * angle) / s);
}

Quat rotateTowards(Quat from, Quat to, float maxDegrees) {
    float angle = angleBetween(from, to);
    // `slerp` clamps the share, so a large step ends at `to`; 30 of 90 degrees is a share of 1/3.
    return angle == 0 ? to : slerp(from, to, maxDegrees / angle);
}

} // namespace engine
