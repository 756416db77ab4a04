#pragma once

#include "engine/content/Asset.h"
#include "engine/fields/Name.h"
#include "engine/math/Vector.h"
#include "engine/motion/Ease.h"

namespace engine {

class Object;

/// A short motion of named parts, written as a few poses in content/clips. README.md beside this file tells how.
class Clip {
public:
    static std::shared_ptr<const Clip> load(const std::string& path);

    /// What the motion adds to the place, turn and size that a part has at rest.
    struct Pose {
        Vec3 turn, move, scale{1, 1, 1};
        float alpha = 1;
    };

    struct Key {
        float at;
        Vec3 value;
        Ease ease; ///< on the way to this key
    };
    /// Covers the whole clip, or has no key at all.
    using Curve = std::vector<Key>;

    struct Part {
        Name name;
        Curve turn, move, scale, alpha;
        Pose at(float time) const;
    };

    struct Event {
        float at;
        std::string call; ///< as in "DetachPart(2)"
    };

    float seconds = 0;
    bool loops = false;
    std::vector<Part> parts;
    std::vector<Event> events; ///< in order of time

    /// The place in the clip after `time` seconds of playing.
    float wrapped(double time) const;
    /// Calls the events between two times of playing, `from` included and `to` not, on the components of `player`.
    void callEvents(const Object& player, double from, double to) const;

    /// None when it has no such part.
    const Part* find(Name part) const;
};

Clip::Pose lerp(const Clip::Pose& a, const Clip::Pose& b, float t);

} // namespace engine
