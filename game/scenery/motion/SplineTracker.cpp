#include "game/scenery/motion/SplineTracker.h"

COMPONENT(SplineTracker)

void SplineTracker::onFrame() {
    _ratio = float(std::fmod(clocks().game() - _startime, duraion)) / duraion;
    if (path) BezierSpline::Lead(transform(), path->GetPoint(_ratio), 3 * clocks().gameDelta());
}
