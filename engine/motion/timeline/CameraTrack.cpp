/*
 * Moves each playing clip's camera along its way and gives the latest of them to the target, or
 * none when no clip plays.
 */
#include "engine/motion/timeline/CameraTrack.h"

#include "engine/object/Link.h"

namespace engine {

COMPONENT(CameraTrack)

void CameraTrack::onFieldsSet() {
    for (const CameraClip& c : clip)
        if (!c.camera) throw Error("a clip lacks its camera");
    ClipTrack::onFieldsSet();
}

void CameraTrack::show(double time) {
    if (!target) return;
    // Where clips overlap both cameras move on, though only the later one is taken.
    for (const CameraClip& c : clip)
        if (c.weight(time) > 0) c.camera->way = eased(c.ease, float(time - c.at) / c.seconds);
    if (const CameraClip* now = current(time))
        target->take(now->camera, {.seconds = now->fadeIn, .ease = now->ease});
    else
        release();
}

void CameraTrack::release() {
    if (target) target->take(nullptr, {});
}

} // namespace engine
