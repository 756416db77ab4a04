/*
 * Builds a timeline of motions that is itself played as one motion. The methods of Sequence place
 * steps in the RunningSequence behind the handle, whose show runs each step that is due to its own
 * local time. A further round first rewinds the steps.
 */
#include "engine/motion/Sequence.h"

#include "engine/motion/Motions.h"

namespace engine {

class RunningSequence final : public RunningMotion {
public:
    RunningSequence()
        : RunningMotion(0) {}

    void add(double at, std::shared_ptr<RunningMotion> motion) {
        motion->inSequence = true;
        // An endless step counts with one round here, as length() takes at least one.
        seconds = std::max(seconds, at + motion->length());
        auto later = [](double time, const Step& step) { return time < step.at; };
        // upper_bound puts a step behind those of the same time, so equal ones run in the order
        // they were added.
        steps_.insert(std::upper_bound(steps_.begin(), steps_.end(), at, later), {at, std::move(motion)});
    }
    double lastAppended = 0;

    void killFor(const Object& object) override {
        for (const Step& step : steps_) step.motion->killFor(object);
    }

protected:
    void show(double at) override {
        for (size_t i = 0; i < steps_.size() && state == State::Playing; i++) {
            // Copied, as growth of steps_ would leave a reference dangling; the shared_ptr also
            // keeps the motion alive while it runs.
            auto [begin, motion] = steps_[i]; // a callback may add steps
            if (begin > at + rounding) return;
            motion->runTo(at - begin);
        }
    }
    void restart() override { putBack(); }
    void putBack() override {
        // Backwards, so that where two steps change the same thing, the earlier one puts its value
        // back last.
        for (size_t i = steps_.size(); i-- > 0;) steps_[i].motion->rewind();
    }

private:
    struct Step {
        double at;
        std::shared_ptr<RunningMotion> motion;
    };
    std::vector<Step> steps_; ///< in order of time
};

Sequence sequence() { return Sequence(motions().start(std::make_shared<RunningSequence>())); }

Motion Sequence::moment() { return Motion(std::make_shared<RunningMotion>(0)); }

Sequence& Sequence::add(double at, const Motion& step) {
    if (step.running_) static_cast<RunningSequence&>(*running_).add(at, step.running_);
    return *this;
}

Sequence& Sequence::append(Motion step) {
    auto& own = static_cast<RunningSequence&>(*running_);
    // Noted before add moves the end: at seconds 2 a step of 0.5 starts at 2 and ends at 2.5, and
    // join still goes to 2.
    own.lastAppended = own.seconds;
    return add(own.seconds, step);
}

Sequence& Sequence::join(Motion step) { return add(static_cast<RunningSequence&>(*running_).lastAppended, step); }
Sequence& Sequence::insert(float at, Motion step) { return add(at, step); }

Sequence& Sequence::wait(float seconds) {
    // Moves only the end, where the next append starts; join keeps to the step appended before the
    // wait.
    running_->seconds += seconds;
    return *this;
}

} // namespace engine
