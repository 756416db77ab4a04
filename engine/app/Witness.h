#pragma once

#include "engine/app/Element.h"

#include <deque>

namespace engine {

/// Watches somebody play. Throws an Error, which tells what was done last, at the first fault, and when the same
/// controls have been within reach for three minutes whatever was done.
class Witness {
public:
    Witness();

    void note(std::string deed);
    /// After each deed, with what can be used now.
    void look(const Elements& controls);
    /// The last deed did something, though all may look as before.
    void hasAnswered();
    bool sawNoChange() const { return sawNoChange_; }

private:
    [[noreturn]] void fail(const std::string& why) const;

    int faults_;
    double lastAnswer_;
    bool sawNoChange_ = false;
    Elements before_;
    std::deque<std::string> deeds_; ///< the last few
};

} // namespace engine
