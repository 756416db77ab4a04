/*
 * Converts colours between floats, packed bytes and hex text.
 */
#include "engine/math/Color.h"

#include "engine/fields/Error.h"

#include <charconv>
#include <cstdio>

namespace engine {

// The sRGB curve is a straight line near 0 and a power above, so 0.5 becomes about 0.21.
static float toLinear(float c) { return c <= 0.04045f ? c / 12.92f : std::pow((c + 0.055f) / 1.055f, 2.4f); }

Color Color::linear() const { return {toLinear(r), toLinear(g), toLinear(b), a}; }

uint32_t Color::ink(float glow) const {
    float alpha = clamp01(a);
    auto byte = [](float part) { return uint32_t(clamp01(part) * 255 + 0.5f); };
    // Red is the lowest byte. A glow of 1 makes the alpha byte 0 and leaves the other three
    // unchanged.
    return byte(r * alpha) | byte(g * alpha) << 8 | byte(b * alpha) << 16 | byte(alpha * (1 - glow)) << 24;
}

Color Color::fromText(std::string_view text) {
    unsigned value = 0;
    auto [end, error] = std::from_chars(text.data() + 1, text.data() + text.size(), value, 16);
    bool readable = !text.empty() && text[0] == '#' && error == std::errc() && end == text.data() + text.size();
    if (readable && text.size() == 4) {
        // One digit counts in fifteenths: the 8 in #f80 is 8/15, the same as the 88 in #ff8800.
        auto digit = [&](int shift) { return float(value >> shift & 15) / 15.f; };
        return {digit(8), digit(4), digit(0), 1};
    }
    // Six digits get ff appended as alpha, so both long forms are unpacked alike below.
    if (readable && text.size() == 7)
        value = value << 8 | 255;
    else if (!readable || text.size() != 9)
        throw Error("'" + std::string(text) + "' is no colour like #ff8800");
    auto byte = [&](int shift) { return float(value >> shift & 255) / 255.f; };
    return {byte(24), byte(16), byte(8), byte(0)};
}

std::string Color::toText() const {
    auto byte = [](float c) { return int(std::lround(clamp01(c) * 255)); };
    // Room for #, eight digits and the closing zero.
    char text[10];
    std::snprintf(text, sizeof text, a < 1 ? "#%02x%02x%02x%02x" : "#%02x%02x%02x", byte(r), byte(g), byte(b), byte(a));
    return text;
}

} // namespace engine
