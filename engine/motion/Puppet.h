#pragma once

#include "engine/motion/Clip.h"
#include "engine/object/Link.h"

namespace engine {

/// The parts of an object that clips move, and how they stand at rest.
class Puppet {
public:
    /// Takes up the parts that the clip names, as they stand now.
    void learn(Object& root, const Clip& clip);

    /// Brings all parts to a moment of the clip; those it does not name to rest. With a `share` below 1 they go only so
    /// much of the way from where they are, so that one clip flows into the next.
    void pose(const Clip& clip, float time, float share = 1);

private:
    struct Part {
        Name name;
        Ref<Object> object;
        Vec3 place;
        Quat rotation;
        Vec3 scale;
        std::optional<float> alpha; ///< of those that a clip fades
        FIELDS(Part, name, object, place, rotation, scale, alpha)
    };
    std::vector<Part> parts_;

public:
    FIELDS(Puppet, parts_)
};

} // namespace engine
