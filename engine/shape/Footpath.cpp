/*
 * Builds a flat strip out of rows of points laid across the path, from one round end to the other.
 * Each row is joined to the one added just before it, so rows must come in order along the path.
 */
#include "engine/shape/Footpath.h"

#include "engine/shape/Shoreline.h"

namespace engine {

COMPONENT(Footpath)

Solid Footpath::build() const {
    if (points.empty()) throw Error("a footpath has at least one point");
    std::vector<Vec2> line = points.size() > 1 ? evenly(curveThrough(points, 8, false), 0.25f, false) : points;
    // A width of 1 gives 3 lanes, and so 4 points in each row.
    const int lanes = std::max(int(width / 0.3f), 2);
    Solid solid;
    auto cross = [&](Vec2 middle, Vec2 along, float half) {
        int first = int(solid.points.size());
        for (int lane = 0; lane <= lanes; lane++) {
            Vec2 p = middle + Vec2{-along.y, along.x} * (half * (2 * float(lane) / float(lanes) - 1));
            solid.points.push_back({p.x, 0, p.y});
            // Every row has `lanes + 1` points, so going back by that many finds the same place in
            // the row before.
            if (first > 0 && lane > 0)
                solid.addQuad(first + lane - 1 - lanes - 1, first + lane - lanes - 1, first + lane, first + lane - 1);
        }
    };
    const int rounds = 8;
    auto turn = [&](Vec2 end, Vec2 along, float part) { // a quarter of a circle on each side of the end
        // At -1 or 1 the row shrinks to the tip, half a width beyond the end. Part 0 is left to
        // the loop over the line, or that row would be there twice.
        float angle = 90 * degrees * part;
        cross(end + along * (width / 2 * std::sin(angle)), along, width / 2 * std::cos(angle));
    };
    auto alongAt = [&](size_t i) {
        // A single point has no neighbours to give a direction; any would do, as both ends then
        // close to a disc.
        Vec2 way = line[std::min(i + 1, line.size() - 1)] - line[i ? i - 1 : 0];
        return way == Vec2{} ? Vec2{1, 0} : normalized(way);
    };
    for (int i = -rounds; i < 0; i++) turn(line.front(), alongAt(0), float(i) / rounds);
    for (size_t i = 0; i < line.size(); i++) cross(line[i], alongAt(i), width / 2);
    for (int i = 1; i <= rounds; i++) turn(line.back(), alongAt(line.size() - 1), float(i) / rounds);
    return solid;
}

/// Land takes its footpaths when it is read.
void Footpath::onRead() { throw Error("there is no land before it"); }

} // namespace engine
