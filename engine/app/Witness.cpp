/*
 * Keeps two clocks against stalled play: one restarts when the controls change or hasAnswered() is
 * called, the other when a different screen is to be left. Past their limits, or at a new fault,
 * fail() throws with the recent deeds.
 */
#include "engine/app/Witness.h"

#include "engine/object/Guard.h"
#include "engine/time/Clocks.h"

namespace engine {

constexpr double patience = 30; ///< seconds

Witness::Witness()
    : faults_(faultCount())
    , lastAnswer_(clocks().engine()) {}

void Witness::note(std::string deed) {
    constexpr size_t kept = 15;
    deeds_.push_back(std::move(deed));
    if (deeds_.size() > kept) deeds_.pop_front();
}

void Witness::look(const Elements& controls) {
    constexpr double longestFilm = 180; // nothing can be touched meanwhile, nor while the game loads
    if (faultCount() > faults_) fail("something failed, as told above");
    std::string names; // rows of a list are often the same objects with other names
    for (const Ref<Object>& control : controls) names += control->name() + "\n";
    // Both are compared because a reused row keeps its object while its name changes.
    sawNoChange_ = controls == before_ && names == namesBefore_;
    before_ = controls;
    namesBefore_ = std::move(names);
    if (!sawNoChange_) hasAnswered();
    if (clocks().engine() - lastAnswer_ > (controls.empty() ? longestFilm : patience)) fail("nothing answers any more");
}

void Witness::leaves(const Ref<Object>& screen) {
    const double now = clocks().engine();
    // Asking again for the same screen leaves the clock running; after stays() it starts afresh.
    if (std::exchange(left_, screen) != screen) leavesSince_ = now;
    if (screen && now - leavesSince_ > patience) fail("no touch leads out of " + screen->name());
}

void Witness::hasAnswered() { lastAnswer_ = clocks().engine(); }

void Witness::fail(const std::string& why) const {
    std::string story = why + ", after";
    for (const std::string& deed : deeds_) story += "\n    " + deed;
    throw Error(story);
}

} // namespace engine
