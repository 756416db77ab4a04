/*
 * Computes Bezier curves and makes of points a line that can be followed by length. The
 * constructor walks the line in short straight pieces and sums their lengths in measures_.
 * curvesAfter searches that table to turn a length into the curve position that point takes.
 */
#include "engine/motion/Spline.h"

namespace engine {

Vec3 bezier(Vec3 from, Vec3 handle, Vec3 to, float t) {
    t = clamp01(t);
    float u = 1 - t;
    return from * (u * u) + handle * (2 * u * t) + to * (t * t);
}

Vec3 bezier(Vec3 from, Vec3 handle1, Vec3 handle2, Vec3 to, float t) {
    t = clamp01(t);
    float u = 1 - t;
    return from * (u * u * u) + handle1 * (3 * u * u * t) + handle2 * (3 * u * t * t) + to * (t * t * t);
}

Spline Spline::through(const std::vector<Vec3>& points) {
    if (points.empty()) return {};
    std::vector<Vec3> all{points.front()};
    for (size_t i = 1; i < points.size(); i++) {
        Vec3 from = points[i - 1], to = points[i];
        // At the ends the missing neighbour is replaced by the end itself. For points 0, 6 and 12
        // on an axis the first curve gets the handles 1 and 4.
        Vec3 before = i > 1 ? points[i - 2] : from, after = i + 1 < points.size() ? points[i + 1] : to;
        all.insert(all.end(), {from + (to - before) / 6, to - (after - from) / 6, to});
    }
    return Spline(std::move(all));
}

Spline Spline::curves(const std::vector<Vec3>& points) { return Spline(points); }

Spline::Spline(std::vector<Vec3> points)
    : points_(std::move(points)) {
    if (points_.empty()) return;
    measures_.push_back(0);
    // Whole curves only: 7 points make 2 curves and 40 pieces, and an eighth point would change
    // nothing.
    for (size_t i = 1; i <= (points_.size() - 1) / 3 * measuresPerCurve; i++) {
        Vec3 from = point(float(i - 1) / measuresPerCurve), to = point(float(i) / measuresPerCurve);
        measures_.push_back(measures_.back() + distance(from, to));
    }
}

Vec3 Spline::point(float curves) const {
    if (points_.empty()) return {};
    size_t count = (points_.size() - 1) / 3;
    if (count == 0) return points_.front();
    // At the very end `curves` equals the count, so the last curve is kept and gets t = 1.
    size_t curve = std::min(size_t(curves), count - 1);
    const Vec3* p = &points_[curve * 3];
    return bezier(p[0], p[1], p[2], p[3], curves - float(curve));
}

float Spline::curvesAfter(float way) const {
    // Also keeps an empty table, or one with a single entry, from the search below.
    if (length() == 0) return 0;
    way = clamp(way, 0.f, length());
    // The last entry is left out of the search, so `next` stays valid at full length. Measures 0,
    // 1, 3 and way 2 give next 2 and 1.5 pieces.
    size_t next = std::upper_bound(measures_.begin(), measures_.end() - 1, way) - measures_.begin();
    return (float(next - 1) + inverseLerp(measures_[next - 1], measures_[next], way)) / measuresPerCurve;
}

} // namespace engine
