#pragma once

#include "engine/math/Color.h"

#include <vector>

/// A colour that changes over the day, as templates write it: "0 #fff; 0.5 #fc9; 1 #236". Beyond its keys it stays as
/// it is at their ends.
struct ColorGradient {
    struct Key {
        float at;
        engine::Color color;
    };
    std::vector<Key> keys; ///< in order of time

    engine::Color Evaluate(float time) const; ///< white without any key
    static ColorGradient fromText(std::string_view text);
    std::string toText() const;
};

namespace UtilGradient {
/// Mixes both, with a key wherever either has one.
ColorGradient Lerp(const ColorGradient& a, const ColorGradient& b, float t);
} // namespace UtilGradient
