#pragma once

#include "engine/motion/Motion.h"

namespace engine {

/// What a Motion is a handle of. Whoever runs it says how much time has passed since its start.
class RunningMotion {
public:
    explicit RunningMotion(double seconds)
        : seconds(seconds) {}
    virtual ~RunningMotion() = default;

    double delay = 0, seconds; ///< seconds of one round
    int rounds = 1;
    Loop loop = Loop::Restart;
    Ease ease = Ease::OutQuad;
    Callback<void()> done;
    bool inGameTime = false;
    bool inSequence = false; ///< which runs it

    enum class State { Playing, Paused, Finished, Killed };
    State state = State::Playing;
    bool over() const { return state == State::Finished || state == State::Killed; }
    double length() const { return delay + seconds * std::max(rounds, 1); }

    void advance(float delta) {
        if (state == State::Playing) runTo(time_ + delta);
        if (state == State::Paused && !alive()) kill(); // nobody can resume it
    }
    /// Never backwards. All that should have happened until then happens now.
    void runTo(double time);
    void finish();
    void kill();
    /// Ready to run once more, with all that it changed put back.
    void rewind();
    virtual void killFor(const Object&) {}

protected:
    virtual bool alive() const { return true; } ///< whether what it changes is still there
    virtual void begin() {}                     ///< its first round starts
    virtual void show(double) {}                ///< a moment of a round, 0 to `seconds`
    virtual void restart() {}                   ///< a further round starts
    virtual void putBack() {}
    int round() const { return round_; }

    /// So that sums of times that should be equal are.
    static constexpr double rounding = 1e-6;

private:
    void run();

    double time_ = 0;
    int round_ = 0;
    bool begun_ = false;
};

} // namespace engine
