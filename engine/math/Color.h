#pragma once

#include "engine/math/Numbers.h"

#include <cstdint>
#include <string>
#include <string_view>

namespace engine {

/// A colour as a person picks it (sRGB); shaders that light things convert it to linear themselves.
struct Color {
    float r = 1, g = 1, b = 1, a = 1;

    constexpr Color withAlpha(float alpha) const { return {r, g, b, alpha}; }
    constexpr Color operator*(Color o) const { return {r * o.r, g * o.g, b * o.b, a * o.a}; }
    constexpr bool operator==(const Color&) const = default;

    /// r, g and b as light adds up, alpha kept.
    Color linear() const;
    /// Four bytes as vertices hold them, r, g and b faded by alpha. With a `glow` up to 1 blending adds it to what is
    /// behind instead of covering that.
    uint32_t ink(float glow = 0) const;

    /// "#rgb", "#rrggbb", "#rrggbbaa"; throws on anything else.
    static Color fromText(std::string_view text);
    std::string toText() const;
};

constexpr Color lerp(Color a, Color b, float t) {
    return {lerp(a.r, b.r, t), lerp(a.g, b.g, t), lerp(a.b, b.b, t), lerp(a.a, b.a, t)};
}

inline constexpr Color white{1, 1, 1, 1};
inline constexpr Color transparent{0, 0, 0, 0};

} // namespace engine
