#pragma once

#include "engine/motion/RunningMotion.h"

namespace engine {

/// Runs all motions, in the order in which they were started.
class Motions {
public:
    /// From the next frame on.
    Motion start(std::shared_ptr<RunningMotion> motion);
    void frame();
    void killFor(const Object& object);
    size_t count() const { return started_.size(); }

private:
    struct Started {
        std::shared_ptr<RunningMotion> motion;
        int frame;
    };
    std::vector<Started> started_;
};

Motions& motions();

} // namespace engine
