/*
 * Turns the laid-out pieces into one chain of cubic curves and a table of distance over time,
 * which the header's lookups read.
 */
#include "game/framework/motion/BezierSpline.h"

COMPONENT(BezierSpline)

void BezierSpline::onFieldsSet() {
    if (_groupList.empty()) throw Error("a path needs a piece");
    std::vector<Vec3> points{_startPoint};
    std::vector<Curve::Key> pace{{}};
    for (const SplinePointGroup& group : _groupList) {
        const std::vector<Vec3>& own = group.pointList;
        if (own.size() != 1 && own.size() != 3) throw Error("a piece has one point, or two handles and one");
        Vec3 from = points.back(), to = own.back();
        // A straight piece gets handles at its thirds, so from 0 to 6 they lie at 2 and 4.
        if (own.size() == 1)
            points.insert(points.end(), {lerp(from, to, 1 / 3.f), lerp(from, to, 2 / 3.f), to});
        else
            points.insert(points.end(), own.begin(), own.end());
        const float length = Spline::curves({points.end() - 4, points.end()}).length();
        // Each key adds length over speed: 6 units at speed 2 take 3 seconds.
        pace.push_back({pace.back().at + length / group.speed, pace.back().value + length});
    }
    _pace = Curve(pace);
    _spline = Spline::curves(points);
}

void BezierSpline::Lead(Transform& mover, Vec3 position, float turn) {
    Vec3 way = position - mover.position();
    // Without movement there is no direction to look in, so the rotation stays.
    if (way != Vec3{}) mover.setRotation(slerp(mover.rotation(), Quat::look(way), turn));
    mover.setPosition(position);
}
