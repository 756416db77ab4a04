#pragma once

#include "engine/nav/Path.h"
#include "engine/object/Component.h"

namespace engine {

/// Asks for ways over the land, one at a time. In a routine:
///     finder->request(goal);
///     co_await until([this] { return !finder->waiting(); });
///     walk(finder->path());
class PathFinder : public Component {
public:
    FIELDS(PathFinder)

    /// Takes the place of a request that still waits. The answer comes between two frames, never inside this call.
    void request(Vec3 from, Vec3 to);
    void request(Vec3 to); ///< from where the object is
    /// The request that waits is never answered.
    void cancel() { waiting_ = false; }
    bool waiting() const { return waiting_; }

    /// The last answer.
    const Path& path() const { return path_; }
    Event<const Path&> answered;

private:
    friend class Navigation;
    void answer(Path path);

    Vec3 from_, to_;
    bool waiting_ = false, queued_ = false;
    Path path_;
};

} // namespace engine
