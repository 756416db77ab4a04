/*
 * Queues a finder with Navigation and keeps the answer it is given.
 */
#include "engine/nav/PathFinder.h"

#include "engine/nav/Navigation.h"
#include "engine/object/Transform.h"

namespace engine {

COMPONENT(PathFinder)

void PathFinder::request(Vec3 to) { request(transform().position(), to); }

void PathFinder::request(Vec3 from, Vec3 to) {
    from_ = from;
    to_ = to;
    waiting_ = true;
    // While it is queued, a new request only replaces the two ends.
    if (!std::exchange(queued_, true)) navigation().asking_.push_back(this);
}

void PathFinder::answer(Path path) {
    path_ = std::move(path);
    // Before the event, or a listener's new request would be wiped out.
    waiting_ = false;
    answered(path_);
}

} // namespace engine
