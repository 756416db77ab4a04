#pragma once

#include "engine/motion/Animator.h"
#include "engine/motion/timeline/ClipTrack.h"

namespace engine {

struct AnimationClip : TrackClip {
    Asset<Clip> motion;
    float speed = 1;
    FIELDS(AnimationClip, motion, speed)
};

/// Plays clips on an animator, over what its states play; there is one such track for each. A clip that does not repeat
/// lasts as long as its motion.
class AnimationTrack : public ClipTrack<AnimationClip> {
public:
    FIELDS(AnimationTrack, target, clip)

    OptionalRef<Animator> target;

    void show(double time) override;
    void release() override;

protected:
    void onFieldsSet() override;
};

} // namespace engine
