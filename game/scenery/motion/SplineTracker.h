#pragma once

#include "game/framework/motion/BezierSpline.h"

/// Goes along a path, lap after lap, as fast as each of its pieces lets it.
class SplineTracker : public Component {
public:
    FIELDS(SplineTracker, path, duraion, toAndFro)

    OptionalRef<BezierSpline> path;
    float duraion = 10;    ///< seconds of a lap
    bool toAndFro = false; ///< every other lap leads back

    float Ratio() const { return _ratio; } ///< of the distance

private:
    void onStart() override { _startime = clocks().game(); }
    void onFrame() override;

    double _startime = 0;
    float _ratio = 0;
};
