#pragma once

#include "engine/motion/Clip.h"
#include "engine/object/Link.h"

#include <span>

namespace engine {

/// A moment of a clip. With a weight below 1 it changes the parts that it names only so much.
struct ClipMoment {
    const Clip* clip;
    float time;
    float weight = 1;
};

/// The parts of an object that clips move, and how they stand at rest.
class Puppet {
public:
    /// Takes up the parts that the clip names, as they stand now.
    void learn(Object& root, const Clip& clip);
    /// The parts that the clip names shall take that many seconds to get where they should be.
    void ease(const Clip& clip, float seconds);

    /// Brings each part to where the last of the clips that name it wants it, others to rest. `delta` is the time since
    /// the last call.
    void pose(std::span<const ClipMoment> clips, float delta);

private:
    struct Part {
        Name name;
        Ref<Object> object;
        Vec3 place;
        Quat rotation;
        Vec3 scale;
        std::optional<float> alpha; ///< of those that a clip fades
        FIELDS(Part, name, object, place, rotation, scale, alpha)

        float easing = 0;  ///< seconds left
        bool rests = true; ///< and may be moved by others

        void go(const Clip::Pose& pose, float share);
    };
    std::vector<Part> parts_;

public:
    FIELDS(Puppet, parts_)
};

} // namespace engine
