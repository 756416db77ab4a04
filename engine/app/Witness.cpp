#include "engine/app/Witness.h"

#include "engine/object/Guard.h"
#include "engine/time/Clocks.h"

namespace engine {

Witness::Witness()
    : faults_(faultCount())
    , lastAnswer_(clocks().engine()) {}

void Witness::note(std::string deed) {
    constexpr size_t kept = 15;
    deeds_.push_back(std::move(deed));
    if (deeds_.size() > kept) deeds_.pop_front();
}

void Witness::look(const Elements& controls) {
    constexpr double patience = 180; // a swipe here and there may take so long to wake a penguin
    if (faultCount() > faults_) fail("something failed, as told above");
    sawNoChange_ = controls == before_;
    before_ = controls;
    if (!sawNoChange_) hasAnswered();
    if (clocks().engine() - lastAnswer_ > patience) fail("nothing has answered for three minutes");
}

void Witness::hasAnswered() { lastAnswer_ = clocks().engine(); }

void Witness::fail(const std::string& why) const {
    std::string story = why + ", after";
    for (const std::string& deed : deeds_) story += "\n    " + deed;
    throw Error(story);
}

} // namespace engine
