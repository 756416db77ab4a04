#pragma once

#include <array>
#include <deque>

namespace engine {

/// On the ears of somebody who plays by a script: lets the game be heard without a sound card, and finds ticks.
class Headphones {
public:
    Headphones();
    /// Hears that much more. Throws an Error that tells what sounded when there was a tick.
    void hear(float seconds);

private:
    /// Finds where a wave breaks off. There it bends far more sharply than around.
    class Channel {
    public:
        bool ticksAt(float sample);

    private:
        std::array<float, 2> last_{};
        std::deque<double> bends_; ///< squares of how sharply it bent at the last samples
        double sum_ = 0;           ///< of all these
    };
    Channel left_, right_;
};

} // namespace engine
