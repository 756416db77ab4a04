/*
 * Draws numbers, ranges and points from one 64-bit state. Every draw goes through `bits`, which
 * steps the state, so the same seed and the same order of calls give the same values.
 */
#include "engine/math/Random.h"

namespace engine {

void Random::reseed(uint64_t seed) { state_ = seed; }

uint64_t Random::bits() { // splitmix64
    uint64_t z = state_ += 0x9e3779b97f4a7c15;
    z = (z ^ z >> 30) * 0xbf58476d1ce4e5b9;
    z = (z ^ z >> 27) * 0x94d049bb133111eb;
    return z ^ z >> 31;
}

int Random::range(int first, int end) {
    if (end <= first) return first;
    // Widened first, since `end - first` may not fit an int.
    auto count = uint64_t(int64_t(end) - first);
    // Multiplying the upper half spreads the draws evenly where a remainder would favour small values.
    return int(first + int64_t((bits() >> 32) * count >> 32));
}

float Random::range(float low, float high) {
    constexpr double steps = (1 << 24) - 1;
    return float(low + (double(high) - low) * (double(bits() >> 40) / steps));
}

Vec2 Random::inCircle() {
    for (;;) {
        // Points in the corners of the square are thrown away; shortening them would crowd the
        // rim.
        Vec2 p{range(-1.f, 1.f), range(-1.f, 1.f)};
        if (dot(p, p) <= 1) return p;
    }
}

Vec3 Random::inSphere() {
    for (;;) {
        Vec3 p{range(-1.f, 1.f), range(-1.f, 1.f), range(-1.f, 1.f)};
        if (dot(p, p) <= 1) return p;
    }
}

Random& dice() {
    static Random source;
    return source;
}

} // namespace engine
