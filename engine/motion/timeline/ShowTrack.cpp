/*
 * Sets its target shown while some clip's weight is above 0, so the first instant of a fade-in is
 * still hidden.
 */
#include "engine/motion/timeline/ShowTrack.h"

#include "engine/object/Link.h"

namespace engine {

COMPONENT(ShowTrack)

void ShowTrack::show(double time) {
    if (!target) return;
    target->setShown(std::any_of(clip.begin(), clip.end(), [&](const TrackClip& c) { return c.weight(time) > 0; }));
}

} // namespace engine
