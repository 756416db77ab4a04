#pragma once

#include "engine/motion/timeline/ClipTrack.h"

namespace engine {

/// Shows an object during its clips and hides it at all other times.
class ShowTrack : public ClipTrack<TrackClip> {
public:
    FIELDS(ShowTrack, target, clip)

    OptionalRef<Object> target; ///< may be set later, like the targets of all tracks

    void show(double time) override;
};

} // namespace engine
