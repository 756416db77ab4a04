#pragma once

#include "game/framework/motion/BezierSpline.h"

/// Goes along a path, lap after lap.
class SplineTracker : public Component {
public:
    FIELDS(SplineTracker, path, duraion)

    OptionalRef<BezierSpline> path;
    float duraion = 10; ///< seconds of a lap

    float Ratio() const { return _ratio; }

private:
    void onStart() override { _startime = clocks().game(); }
    void onFrame() override;

    double _startime = 0;
    float _ratio = 0;
};
