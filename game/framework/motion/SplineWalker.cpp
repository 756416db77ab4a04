/*
 * Counts progress in units of the duration and maps it to a share of the path.
 */
#include "game/framework/motion/SplineWalker.h"

COMPONENT(SplineWalker)

void SplineWalker::onFieldsSet() {
    if (duration <= 0) throw Error("a walk takes some time");
}

void SplineWalker::onFrame() {
    if (!_bPlay) return;
    _progress += clocks().delta() / duration;
    _progress = mode == SplineWalkerMode::Once ? std::min(_progress, 1.f) : repeat(_progress, 2);
    // At progress 1.5 both give 0.5, but PingPong is then on its way back.
    float share = mode == SplineWalkerMode::Loop ? repeat(_progress, 1) : pingPong(_progress, 1);
    BezierSpline::Lead(transform(), spline->GetPoint(share), lookForward ? 1 : 0);
}
