#pragma once

#include "engine/math/Vector.h"

#include <vector>

namespace engine {

/// Points of quadratic and cubic Bezier curves; `t` is held within 0 and 1.
Vec3 bezier(Vec3 from, Vec3 handle, Vec3 to, float t);
Vec3 bezier(Vec3 from, Vec3 handle1, Vec3 handle2, Vec3 to, float t);

/// A smooth line through space, measured once, so that what follows it keeps an even pace.
class Spline {
public:
    Spline() = default;
    /// Passes through all points (Catmull-Rom).
    static Spline through(const std::vector<Vec3>& points);
    /// Cubic Bezier curves that share their ends: point, handle, handle, point, handle, handle, point …
    static Spline curves(const std::vector<Vec3>& points);

    float length() const { return measures_.empty() ? 0 : measures_.back(); }
    /// Where it is after that share of its length, 0 to 1.
    Vec3 at(float share) const { return point(curvesAfter(share * length())); }

private:
    /// The curves that lie behind after a way along it; 1.5 is the middle of the second one.
    float curvesAfter(float way) const;
    Vec3 point(float curves) const;

    static constexpr int measuresPerCurve = 20;
    explicit Spline(std::vector<Vec3> points);

    std::vector<Vec3> points_;
    std::vector<float> measures_; ///< lengths from the start to evenly spread moments of each curve
};

} // namespace engine
