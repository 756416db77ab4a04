/*
 * Advances the started motions once a frame and afterwards drops those that are over or that a
 * sequence has taken up.
 */
#include "engine/motion/Motions.h"

#include "engine/time/Clocks.h"

namespace engine {

Motions& motions() {
    static Motions& motions = *new Motions; // outlives every other static
    return motions;
}

Motion Motions::start(std::shared_ptr<RunningMotion> motion) {
    started_.push_back({motion, clocks().frame()});
    return Motion(std::move(motion));
}

void Motions::frame() {
    for (size_t i = 0; i < started_.size(); i++) { // grows while callbacks start others
        // A copy, not a reference: a callback in advance() may start another motion, and the
        // growing vector would move its entries away.
        auto [motion, frame] = started_[i];
        if (frame == clocks().frame() || motion->inSequence) continue;
        motion->advance(motion->inGameTime ? clocks().gameDelta() : clocks().delta());
    }
    std::erase_if(started_, [](const Started& s) { return s.motion->over() || s.motion->inSequence; });
}

void Motions::killFor(const Object& object) {
    for (const Started& started : started_) started.motion->killFor(object);
}

} // namespace engine
