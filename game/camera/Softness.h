#pragma once

#include "engine/math/Numbers.h"

/// What a change that fades by a factor of e every 1 / `pace` seconds covers in that many seconds.
inline float shareOf(float seconds, float pace) { return 1 - std::exp(-pace * seconds); }

/// How far something on a rubber band follows a pull beyond its limits; never as far as `most`.
inline float stretched(float value, float low, float high, float most) {
    float inside = engine::clamp(value, low, high), pull = std::fabs(value - inside);
    return pull > 0 ? inside + std::copysign(most * pull / (most + pull), value - inside) : value;
}
