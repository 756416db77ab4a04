#pragma once

#include <atomic>
#include <cstdint>

namespace engine {

/// All clocks of the program, in seconds. They stand still within a frame but for `real` and `device`.
class Clocks {
public:
    double engine() const { return engine_; } ///< sum of all frame times
    float delta() const { return delta_; }
    double game() const { return game_; } ///< sum of all frame times x scale
    float gameDelta() const { return delta_ * scale_; }
    float gameScale() const { return scale_; }
    void setGameScale(float scale) { scale_ = scale; }
    int frame() const { return frame_; } ///< counts up, 1 in the first frame

    /// Physics moves in steps of the same length, whatever the frames do.
    static constexpr float fixedDelta = 1 / 50.f;
    int fixedSteps() const { return fixedSteps_; } ///< due in this frame

    /// Runs on while the application or the device sleeps, and never goes back.
    double real() const;
    /// Since 1970, as the device's owner has set it.
    double device() const;

    /// A frame begins. A long pause, as after the background, counts as one short frame.
    void advance(float delta);

    /// From now on `real` and `device` follow the frames, so that a day can be played in a second.
    void play(double deviceStart);
    bool played() const { return played_; }
    /// Time passes outside the frames, as in the background.
    void skip(double seconds) { skipped_ += seconds; }

private:
    // A server inside the game reads `device` on a thread of its own.
    std::atomic<double> engine_ = 0, deviceStart_ = 0, skipped_ = 0;
    std::atomic<bool> played_ = false;
    double game_ = 0;
    float delta_ = 0, scale_ = 1;
    int frame_ = 0, fixedSteps_ = 0;
};

Clocks& clocks();

} // namespace engine
