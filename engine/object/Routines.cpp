/*
 * Keeps the list of started coroutines and resumes those whose wait is over, in one pass for the
 * frame and one for its end. Stopping or finishing only marks a run; the pass frees marked ones
 * after its loop. A run without a wait is one that is executing just now, which stopHidden and
 * goOn both rely on.
 */
#include "engine/object/Routines.h"

#include "engine/object/Object.h"

namespace engine {

Routines& routines() {
    static Routines& routines = *new Routines; // outlives every other static
    return routines;
}

void Wait::waitIn(detail::Run& run) {
    run.wait = this;
    run.frame = clocks().frame();
    run.pass = routines().pass_;
    // The routine hid its own object while running, so stopHidden could only leave a note. This
    // wait now tells whether it may go on.
    if (std::exchange(run.wasHidden, false) && !outlastsHiding()) routines().end(run, false);
}

void Routine::stop() {
    if (run_ && !run_->over()) routines().end(*run_, false);
}

bool Routine::running() const { return run_ && !run_->over(); }

void Routine::promise_type::unhandled_exception() {
    // The coroutine then reaches its final suspend, so a routine that threw counts as finished and
    // one that awaits it continues.
    std::string place = run->owner ? placeOf(*run->owner, "routine") : "routine";
    try {
        throw;
    } catch (const std::exception& fault) {
        reportFault(place, fault);
    }
}

std::shared_ptr<detail::Run> Routines::add(std::coroutine_handle<> routine, Component& owner) {
    auto run = std::make_shared<detail::Run>();
    run->routine = routine;
    run->owner = &owner;
    // On a hidden object the run is over from the start: its body never begins, and the next pass
    // frees it.
    run->stopped = !owner.object().active();
    if (!run->stopped) owner.routines_++;
    runs_.push_back(run);
    return run;
}

// A routine that stops itself still runs on to its next co_await and isn't resumed from there. The
// test of over() keeps the owner's count from dropping twice.
void Routines::end(detail::Run& run, bool finished) {
    if (run.over()) return;
    (finished ? run.finished : run.stopped) = true;
    if (run.owner) run.owner->routines_--;
}

void Routines::stopAll(Component& owner) {
    for (size_t i = 0; i < runs_.size(); i++)
        if (runs_[i]->owner == &owner && !runs_[i]->over()) end(*runs_[i], false);
}

void Routines::stopHidden(Component& owner) {
    for (const auto& run : runs_) {
        if (run->owner != &owner || run->outlastsHiding()) continue;
        if (run->wait)
            end(*run, false);
        else
            run->wasHidden = true;
    }
}

void Routines::stopBelow(const Object& top) {
    for (const auto& run : runs_)
        if (run->owner && run->owner->object().isBelow(top)) end(*run, false);
}

void Routines::stopOutlasting(const Object& top) {
    for (const auto& run : runs_)
        if (run->owner && run->outlastsHiding() && run->owner->object().isBelow(top)) end(*run, false);
}

void Routines::frame() { pass(false); }
void Routines::endOfFrame() { pass(true); }

/// A wait that began in this frame is asked in the next; one for the end of the frame may end in the same.
static bool isDue(const detail::Run& run, bool afterDrawing, int pass) {
    if (run.over() || !run.wait || run.wait->afterDrawing() != afterDrawing) return false;
    // A wait begun in frame 7 is due from frame 8. One for the end of the frame, begun during pass
    // 13 itself, has to wait for a later such pass, as 13 < 13 fails.
    return afterDrawing ? run.pass < pass : run.frame < clocks().frame();
}

void Routines::goOn(const std::shared_ptr<detail::Run>& run) {
    if (!run || run->over() || !run->wait) return;
    if (!run->owner) return end(*run, false);
    try {
        // Asking the wait can run game code that stops this very routine, so over() is asked again
        // afterwards.
        if (!run->wait->over() || run->over()) return;
    } catch (const std::exception& fault) {
        reportFault(placeOf(*run->owner, "routine"), fault);
        return end(*run, false);
    }
    // Cleared before resuming, as the wait is usually a temporary inside the coroutine and is gone
    // once that goes on.
    run->wait = nullptr;
    run->routine.resume();
}

void Routines::pass(bool afterDrawing) {
    pass_++;
    for (size_t i = 0; i < runs_.size(); i++) { // grows while routines start others
        // A copy of the pointer, since a routine started meanwhile may make the vector move its
        // elements.
        auto run = runs_[i];
        if (isDue(*run, afterDrawing, pass_)) goOn(run);
    }
    // Only here, where none of them is running, may their memory go.
    std::vector<std::shared_ptr<detail::Run>> ended;
    std::erase_if(runs_, [&](auto& run) {
        if (run->over()) ended.push_back(run);
        return run->over();
    });
    // Destroying a coroutine runs the destructors of its locals, which may call back into here, so
    // runs_ is already in order by now.
    for (auto& run : ended) run->routine.destroy();
}

} // namespace engine
