#pragma once

#include "game/framework/motion/BezierSpline.h"

/// Moves something along a path, as fast as each of its pieces says.
class SplineMoverSpeed : public Component {
public:
    FIELDS(SplineMoverSpeed, _target, _spline, _baseSpeed, _rotSpeed, _loop, _bPlay)
    OPERATIONS(SplineMoverSpeed, StartMove)

    void Init(Ref<BezierSpline> spline) { _spline = spline; }
    void StartMove(); ///< from the beginning

private:
    void onFrame() override;

    Ref<Object> _target;
    Ref<BezierSpline> _spline;
    float _baseSpeed = 2, _rotSpeed = 3;
    bool _loop = false, _bPlay = false;
    float _distance = 0;
};
