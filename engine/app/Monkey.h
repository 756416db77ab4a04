#pragma once

#include "engine/app/Witness.h"
#include "engine/math/Random.h"

#include <map>

namespace engine {

/// Plays without a plan: taps, holds and drags whatever is there, twice at times, and presses the back key, which half
/// of all phones have.
class Monkey {
public:
    explicit Monkey(uint64_t seed)
        : chance_(seed) {}

    /// Throws an Error when its Witness does.
    void play(float seconds);

private:
    Ref<Object> choose(const Elements& controls);
    void act(const Elements& controls);
    Vec2 anywhere();

    Random chance_;
    std::map<std::string, int> uses_;       ///< of each control
    std::map<std::string, int> usesInVain_; ///< since something last changed
    Witness witness_;
    bool hasBackKey_ = true;
};

} // namespace engine
