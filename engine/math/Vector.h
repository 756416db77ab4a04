/*
 * Holds the plain float vectors of the math code, with their arithmetic and the measures built on
 * it. `length` takes the root of `dot`, and `distance` and `normalized` go through `length`, so
 * these templates need a type that has a `dot`. Operators return new values; the compound ones
 * assign the result of the plain ones.
 */
#pragma once

#include "engine/math/Numbers.h"

namespace engine {

struct Vec2 {
    float x = 0, y = 0;

    constexpr Vec2 operator+(Vec2 o) const { return {x + o.x, y + o.y}; }
    constexpr Vec2 operator-(Vec2 o) const { return {x - o.x, y - o.y}; }
    // Component by component, not a dot product: {2, 3} * {4, 5} is {8, 15}.
    constexpr Vec2 operator*(Vec2 o) const { return {x * o.x, y * o.y}; }
    constexpr Vec2 operator/(Vec2 o) const { return {x / o.x, y / o.y}; }
    constexpr Vec2 operator*(float k) const { return {x * k, y * k}; }
    constexpr Vec2 operator/(float k) const { return {x / k, y / k}; }
    constexpr Vec2 operator-() const { return {-x, -y}; }
    constexpr Vec2& operator+=(Vec2 o) { return *this = *this + o; }
    constexpr Vec2& operator-=(Vec2 o) { return *this = *this - o; }
    constexpr Vec2& operator*=(float k) { return *this = *this * k; }
    // Exact, without tolerance, so values that differ by rounding are unequal.
    constexpr bool operator==(const Vec2&) const = default;
};

struct Vec3 {
    float x = 0, y = 0, z = 0;

    constexpr Vec3() = default;
    constexpr Vec3(float x, float y, float z = 0)
        : x(x)
        , y(y)
        , z(z) {}
    // Not explicit, so a Vec2 can stand where a Vec3 is asked for, with z = 0.
    constexpr Vec3(Vec2 v, float z = 0)
        : Vec3(v.x, v.y, z) {}

    constexpr Vec2 xy() const { return {x, y}; }
    // The z of the space becomes the y of the result.
    constexpr Vec2 xz() const { return {x, z}; }

    constexpr Vec3 operator+(Vec3 o) const { return {x + o.x, y + o.y, z + o.z}; }
    constexpr Vec3 operator-(Vec3 o) const { return {x - o.x, y - o.y, z - o.z}; }
    constexpr Vec3 operator*(Vec3 o) const { return {x * o.x, y * o.y, z * o.z}; }
    constexpr Vec3 operator*(float k) const { return {x * k, y * k, z * k}; }
    constexpr Vec3 operator/(float k) const { return {x / k, y / k, z / k}; }
    constexpr Vec3 operator-() const { return {-x, -y, -z}; }
    constexpr Vec3& operator+=(Vec3 o) { return *this = *this + o; }
    constexpr Vec3& operator-=(Vec3 o) { return *this = *this - o; }
    constexpr Vec3& operator*=(float k) { return *this = *this * k; }
    constexpr bool operator==(const Vec3&) const = default;
};

struct Vec4 {
    float x = 0, y = 0, z = 0, w = 0;

    constexpr Vec4 operator+(Vec4 o) const { return {x + o.x, y + o.y, z + o.z, w + o.w}; }
    constexpr Vec4 operator-(Vec4 o) const { return {x - o.x, y - o.y, z - o.z, w - o.w}; }
    constexpr Vec4 operator*(float k) const { return {x * k, y * k, z * k, w * k}; }
    constexpr bool operator==(const Vec4&) const = default;
};

constexpr float dot(Vec2 a, Vec2 b) { return a.x * b.x + a.y * b.y; }
constexpr float dot(Vec3 a, Vec3 b) { return a.x * b.x + a.y * b.y + a.z * b.z; }
// Order counts, as swapped arguments flip the sign. x cross y is z, and up cross forward gives
// right: {0, 1, 0} and {0, 0, 1} make {1, 0, 0}.
constexpr Vec3 cross(Vec3 a, Vec3 b) { return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x}; }

template <class V> float length(V v) { return std::sqrt(dot(v, v)); }
template <class V> float distance(V a, V b) { return length(a - b); }

/// A direction too short to have one stays zero, so nothing downstream meets a NaN.
template <class V> V normalized(V v) {
    // A vector of length 0.00001 or less counts as zero.
    float size = length(v);
    return size > 1e-5f ? v / size : V{};
}

// `t` is held within 0 and 1, so 1.5 gives the same as 1 and not a point beyond `b`.
template <class V> V lerp(V a, V b, float t) { return a + (b - a) * clamp01(t); }

/// The unsigned angle between two directions in degrees, 0 when either is zero.
float angleBetween(Vec3 a, Vec3 b);
/// The angle from `a` to `b` about `axis` in degrees, -180 to 180.
float signedAngle(Vec3 a, Vec3 b, Vec3 axis);
/// A step of at most `maxDelta` from `from` to `to`.
Vec3 moveTowards(Vec3 from, Vec3 to, float maxDelta);

} // namespace engine
