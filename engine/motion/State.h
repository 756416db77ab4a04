#pragma once

#include "engine/motion/Clip.h"
#include "engine/motion/Transition.h"
#include "engine/object/Object.h"

namespace engine {

/// One state of an animator, called like its object. It belongs into a template whose top has `States`.
class State : public Component {
public:
    FIELDS(State, clip, speed, pace, enter, next)

    /// Left out it is the clip of the state's own name, and where there is none the gesture of all states.
    Asset<Clip> clip;
    float speed = 1;
    Name pace;                     ///< a parameter that the speed is multiplied by
    std::vector<Transition> enter; ///< from any state: "when Greeting"
    std::vector<Transition> next;  ///< the first that applies is taken
};

} // namespace engine
