#pragma once

#include "engine/math/Vector.h"

#include <cstdint>

namespace engine {

/// A source of chance that a test can seed. `dice()` is the one the game shares.
class Random {
public:
    explicit Random(uint64_t seed = 1) { reseed(seed); }
    void reseed(uint64_t seed);

    uint64_t bits();
    /// 0 to below `end`; 0 when `end` is 0 or less.
    int below(int end) { return range(0, end); }
    /// `first` to below `end`; `first` when that range is empty.
    int range(int first, int end);
    /// Both ends can be drawn.
    float range(float low, float high);
    Vec2 inCircle(); ///< uniform in the disc of radius 1
    Vec3 inSphere(); ///< uniform in the ball of radius 1

private:
    uint64_t state_ = 0;
};

Random& dice();

} // namespace engine
