#pragma once

#include "game/framework/motion/BezierSpline.h"

ENUM(SplineWalkerMode, Once, Loop, PingPong)

/// Moves its object along a path within a set time.
class SplineWalker : public Component {
public:
    FIELDS(SplineWalker, spline, duration, lookForward, mode, _bPlay)
    OPERATIONS(SplineWalker, StartMove, StopMove)

    void StartMove() { _bPlay = true; }
    void StopMove() { _bPlay = false; }

private:
    void onFieldsSet() override;
    void onFrame() override;

    Ref<BezierSpline> spline;
    float duration = 1;
    bool lookForward = false, _bPlay = false;
    SplineWalkerMode mode = SplineWalkerMode::Once;
    float _progress = 0; ///< up to 1 on the way there, from there to 2 on the next
};
