#pragma once

#include <algorithm>
#include <cmath>

namespace engine {

inline constexpr float pi = 3.14159265358979f;
inline constexpr float degrees = pi / 180.f; ///< `90 * degrees` is a quarter turn in radians

/// Tests the lower bound first, so reversed bounds give the lower one's answer for small values.
template <class T> constexpr T clamp(T value, T low, T high) { return value < low ? low : value > high ? high : value; }
constexpr float clamp01(float t) { return clamp(t, 0.f, 1.f); }
constexpr float lerp(float a, float b, float t) { return a + (b - a) * clamp01(t); }

/// Where `value` lies between `a` and `b`, 0 to 1; 0 when both are the same.
constexpr float inverseLerp(float a, float b, float value) { return a == b ? 0.f : clamp01((value - a) / (b - a)); }

/// From 0 to 1, and level at both ends.
constexpr float smooth(float t) { return t * t * (3 - 2 * t); }

/// `t` wrapped into 0 <= t < length.
inline float repeat(float t, float length) { return clamp(t - std::floor(t / length) * length, 0.f, length); }
inline float pingPong(float t, float length) { return length - std::fabs(repeat(t, length * 2) - length); }

/// The shortest way from one angle to another, -180 to 180.
inline float deltaAngle(float from, float to) {
    float delta = repeat(to - from, 360.f);
    return delta > 180.f ? delta - 360.f : delta;
}

/// Ties go to the even neighbour: 0.5 -> 0, 1.5 -> 2.
inline double roundHalfEven(double value) { return std::nearbyint(value); }
inline double roundHalfEven(double value, int decimals) {
    double scale = std::pow(10.0, decimals);
    return std::nearbyint(value * scale) / scale;
}

} // namespace engine
