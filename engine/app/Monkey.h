#pragma once

#include "engine/app/Element.h"
#include "engine/math/Random.h"

#include <deque>

namespace engine {

/// Plays without a plan: taps, holds and drags whatever is there, twice at times, and presses the back key.
class Monkey {
public:
    explicit Monkey(uint64_t seed)
        : chance_(seed) {}

    /// Throws an Error, which tells what it did last, at the first fault, and when the same controls have been within
    /// reach for three minutes whatever it did.
    void play(float seconds);

private:
    void act(const Elements& controls);
    Vec2 anywhere();
    void remember(std::string deed);
    [[noreturn]] void fail(const std::string& why) const;

    Random chance_;
    std::deque<std::string> deeds_; ///< the last few
};

} // namespace engine
