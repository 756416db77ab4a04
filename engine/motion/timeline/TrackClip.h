#pragma once

#include "engine/fields/Fields.h"

#include <limits>

namespace engine {

/// A stretch of time on a track, and how much it counts at each moment. Where two clips overlap, the later one takes
/// over.
struct TrackClip {
    float at = 0;
    /// Left out it lasts until the next has taken over, the last one to the end of the timeline.
    float seconds = std::numeric_limits<float>::infinity();
    float fadeIn = 0, fadeOut = 0; ///< seconds
    FIELDS(TrackClip, at, seconds, fadeIn, fadeOut)

    bool isOpen() const { return std::isinf(seconds); }
    /// 1 within the clip, 0 outside of it.
    float weight(double time) const;
    /// The next clip of the track has been read.
    void leadTo(TrackClip& next);
};

} // namespace engine
