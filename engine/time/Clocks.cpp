/*
 * Frame times move only in `advance`; `real` and `device` read system clocks until `play` ties
 * them to the frames, and `skipped_` counts in both modes.
 */
#include "engine/time/Clocks.h"

#include <algorithm>
#include <ctime>

namespace engine {

Clocks& clocks() {
    static Clocks clocks;
    return clocks;
}

static double read(clockid_t clock) {
    timespec now{};
    clock_gettime(clock, &now);
    return double(now.tv_sec) + double(now.tv_nsec) * 1e-9;
}

#ifdef CLOCK_BOOTTIME
static constexpr clockid_t awakeOrNot = CLOCK_BOOTTIME;
#else
static constexpr clockid_t awakeOrNot = CLOCK_MONOTONIC; // runs on in sleep where there is no other
#endif

double Clocks::real() const { return (played_ ? engine() : read(awakeOrNot)) + skipped_; }
double Clocks::device() const { return (played_ ? deviceStart_ + engine() : read(CLOCK_REALTIME)) + skipped_; }

void Clocks::advance(float delta) {
    constexpr float longest = 1 / 10.f;
    delta_ = std::clamp(delta, 0.f, longest);
    // Whole steps are counted from the start, so no remainder is lost: from 0.03 to 0.07 s the
    // count goes from 1 to 3, and two are due.
    auto stepsUntilNow = [this] { return int64_t(engine_ / double(fixedDelta)); };
    int64_t before = stepsUntilNow();
    engine_ += double(delta_);
    fixedSteps_ = int(stepsUntilNow() - before);
    game_ += double(gameDelta());
    frame_++;
}

void Clocks::play(double deviceStart) {
    played_ = true;
    // Takes off what `device` adds back, so that it reads `deviceStart` at this moment.
    deviceStart_ = deviceStart - engine_ - skipped_;
}

} // namespace engine
