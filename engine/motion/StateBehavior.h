#pragma once

#include "engine/object/Object.h"

namespace engine {

class Animator;

/// What happens beside the clip while an animator is in a state: a prop in a hand, a sound, a choice. It is written
/// inside the state's element. Each animator has its own, as a component of its object, which may be removed.
class StateBehavior : public Component {
public:
    FIELDS(StateBehavior)

    virtual void onEnter(Animator&) {}
    /// Each frame. `progress` is 1 at the end of the clip, and grows on when the clip repeats.
    virtual void onPlay(Animator&, float) {}
    virtual void onMove(Animator&) {} ///< each frame, after all onPlay
    /// Not called when the animator is hidden or ends.
    virtual void onExit(Animator&) {}
};

} // namespace engine
