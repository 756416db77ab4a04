/*
 * Advances a travelled distance each frame and places the target at the matching point of the
 * path.
 */
#include "game/framework/motion/SplineMoverSpeed.h"

COMPONENT(SplineMoverSpeed)

void SplineMoverSpeed::StartMove() {
    _distance = 0;
    _bPlay = true;
}

void SplineMoverSpeed::onFrame() {
    if (!_bPlay) return;
    int piece;
    float progress, seconds = clocks().delta();
    _spline->GetGroupIndexProgress(_distance, piece, progress);
    // The speed is that of the piece where the frame began.
    _distance += seconds * _baseSpeed * _spline->GetGroup(piece).speed;
    if (!_spline->GetGroupIndexProgress(_distance, piece, progress)) {
        _bPlay = _loop;
        if (!_loop) return;
        // Keeps the overshoot: 10.3 on a path of 10 goes on from 0.3.
        _distance -= _spline->GetTotalDistance();
    }
    BezierSpline::Lead(_target->transform(), _spline->GetSplineGroupPosition(progress, piece), _rotSpeed * seconds);
}
