/*
 * Lays motion clips over an animator: for each moment it gathers the clips that have weight and
 * hands them on as one overlay; release hands over an empty one.
 */
#include "engine/motion/timeline/AnimationTrack.h"

#include "engine/object/Link.h"

namespace engine {

COMPONENT(AnimationTrack)

void AnimationTrack::onFieldsSet() {
    for (AnimationClip& c : clip) {
        if (!c.motion) throw Error("a clip lacks its motion");
        // 3 seconds at speed 2 last 1.5; set before the base call links the clips by length.
        if (c.isOpen() && !c.motion->loops) c.seconds = c.motion->seconds / c.speed;
    }
    ClipTrack::onFieldsSet();
}

void AnimationTrack::show(double time) {
    if (!target) return;
    std::vector<ClipMoment> moments;
    for (const AnimationClip& c : clip)
        if (float weight = c.weight(time); weight > 0)
            moments.push_back({c.motion.get(), c.motion->wrapped((time - c.at) * c.speed), weight});
    target->overlay(std::move(moments));
}

void AnimationTrack::release() {
    if (target) target->overlay({});
}

} // namespace engine
