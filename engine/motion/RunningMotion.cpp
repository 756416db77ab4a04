/*
 * Drives one motion from an absolute time: runTo stores the time, and run then catches up on the
 * rounds and callbacks due by it. A std::exception on the way is reported and leaves the motion
 * killed.
 */
#include "engine/motion/RunningMotion.h"

#include "engine/object/Guard.h"

namespace engine {

void RunningMotion::runTo(double time) {
    time_ = time;
    try {
        run();
    } catch (const std::exception& fault) {
        reportFault("motion", fault);
        kill();
    }
}

/// Callbacks may pause, kill or finish it at any moment.
void RunningMotion::run() {
    while (state == State::Playing) {
        // With delay 1 and seconds 2, time 3.5 in the second round (round_ 1) gives 0.5.
        double at = time_ - delay - round_ * seconds;
        if (at < -rounding) return;
        if (!alive()) return kill();
        if (!std::exchange(begun_, true)) begin();
        bool roundOver = at > seconds - rounding;
        show(roundOver ? seconds : std::max(at, 0.0));
        if (!roundOver || state != State::Playing) return;
        if (++round_ == rounds) {
            // Set before the callback, so that `done` finds the motion over and may rewind it.
            state = State::Finished;
            return done();
        }
        restart();
        if (seconds <= 0) return; // without length, a round a frame
    }
}

void RunningMotion::finish() {
    if (over()) return;
    state = State::Playing;
    // ++round_ does not reach a negative count, and at infinite time the loop would go on, so the
    // round under way becomes the last: round_ 4 gives rounds 5.
    if (rounds < 0) rounds = round_ + 1;
    runTo(std::numeric_limits<double>::infinity());
}

void RunningMotion::kill() {
    if (!over()) state = State::Killed;
}

void RunningMotion::rewind() {
    if (state == State::Killed) return;
    state = State::Playing;
    round_ = 0;
    if (std::exchange(begun_, false) && alive()) putBack();
}

} // namespace engine
