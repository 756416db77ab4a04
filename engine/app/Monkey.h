#pragma once

#include "engine/app/Witness.h"
#include "engine/math/Random.h"

namespace engine {

/// Plays without a plan: taps, holds and drags whatever is there, twice at times, and presses the back key.
class Monkey {
public:
    explicit Monkey(uint64_t seed)
        : chance_(seed) {}

    /// Throws an Error when its Witness does.
    void play(float seconds);

private:
    void act(const Elements& controls);
    Vec2 anywhere();

    Random chance_;
    Witness witness_;
};

} // namespace engine
