#pragma once

#include "engine/app/Element.h"

#include <deque>

namespace engine {

/// Watches somebody play. Throws an Error, which tells what was done last, at the first fault, and when half a minute
/// of touches has changed nothing or has led out of no screen.
class Witness {
public:
    Witness();

    void note(std::string deed);
    /// Called after each deed, with all controls that can be used now.
    void look(const Elements& controls);
    /// The next deed is to lead out of this screen.
    void leaves(const Ref<Object>& screen);
    /// The screen is worth staying.
    void stays() { left_ = nullptr; }
    /// The last deed did something, though all may look as before.
    void hasAnswered();
    bool sawNoChange() const { return sawNoChange_; }
    [[noreturn]] void fail(const std::string& why) const;

private:
    int faults_;
    double lastAnswer_, leavesSince_ = 0;
    Ref<Object> left_;
    bool sawNoChange_ = false;
    Elements before_;
    std::string namesBefore_;
    std::deque<std::string> deeds_; ///< the last few
};

} // namespace engine
