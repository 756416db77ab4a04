#pragma once

#include "engine/object/Object.h"

namespace engine {

/// Something that happens while a Director plays. Stands on the director's object or below it.
class Track : public Component {
public:
    FIELDS(Track)

    /// The second in which its last clip ends.
    virtual float end() const = 0;
    /// Brings what it moves to a moment of the timeline. Called each frame while it is played, in any order of time.
    virtual void show(double time) = 0;
    /// The timeline no longer plays.
    virtual void release() {}
};

} // namespace engine
