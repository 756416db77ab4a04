/*
 * Turns the time since the start into a share of the path and leads the object there.
 */
#include "game/scenery/motion/SplineTracker.h"

COMPONENT(SplineTracker)

void SplineTracker::onFrame() {
    // With 10 seconds a lap, 12 seconds give 1.2 laps: 0.8 to and fro, otherwise 0.2.
    const float laps = float(std::fmod(clocks().game() - _startime, 2 * duraion)) / duraion;
    _ratio = toAndFro ? pingPong(laps, 1) : repeat(laps, 1);
    if (!path) return;
    _ratio = path->ShareAfter(_ratio);
    BezierSpline::Lead(transform(), path->GetPoint(_ratio), 3 * clocks().gameDelta());
}
