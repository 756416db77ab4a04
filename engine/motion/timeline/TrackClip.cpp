/*
 * Works out a clip's weight and fits neighbouring clips together, so that an overlap becomes a
 * crossfade.
 */
#include "engine/motion/timeline/TrackClip.h"

namespace engine {

float TrackClip::weight(double time) const {
    float since = float(time) - at, left = seconds - since;
    if (since < 0 || left <= 0) return 0;
    float in = fadeIn > 0 ? clamp01(since / fadeIn) : 1, out = fadeOut > 0 ? clamp01(left / fadeOut) : 1;
    return in * out;
}

void TrackClip::leadTo(TrackClip& next) {
    if (next.at < at) throw Error("clips stand in order of time");
    // With starts 0 and 4 and a fadeIn of 1, the open clip lasts 5; the shared second becomes its
    // fadeOut.
    if (isOpen()) seconds = next.at + next.fadeIn - at;
    float shared = at + seconds - next.at;
    if (shared > next.seconds) throw Error("a clip lies within the one before");
    if (shared <= 0) return;
    fadeOut = std::max(fadeOut, shared);
    next.fadeIn = std::max(next.fadeIn, shared);
}

} // namespace engine
