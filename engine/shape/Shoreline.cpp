/*
 * Answers how points lie to closed lines. Shoreline smooths its points into a curve and walks all
 * of it for each question, while ClosedLine sorts its edges into horizontal rows once and then
 * reads a single row. Inside and outside are told apart by counting the edges to the right of a
 * point.
 */
#include "engine/shape/Shoreline.h"

#include "engine/shape/Solid.h"

namespace engine {

/// Squared, from a point to the line between two others.
static float distance2(Vec2 a, Vec2 b, Vec2 point) {
    Vec2 along = b - a;
    // The floor keeps two equal ends from dividing by zero; the distance is then that to `a`.
    float t = clamp01(dot(point - a, along) / std::max(dot(along, along), 1e-9f));
    Vec2 away = point - a - along * t;
    return dot(away, away);
}

/// Whether an edge lies straight to the right of a point. Of a closed line around the point an odd number do.
static bool isRightOf(Vec2 point, Vec2 from, Vec2 to) {
    // An end at the very height of the point counts as below, so a corner shared by two edges is
    // not counted twice. Level edges fail here, before the division by their height.
    return (to.y > point.y) != (from.y > point.y) &&
           point.x < to.x + (from.x - to.x) * (point.y - to.y) / (from.y - to.y);
}

Shoreline::Shoreline(const std::vector<Vec2>& points)
    : points_(curveThrough(points, 8, true)) {}

float Shoreline::inland(Vec2 point) const {
    float nearest = 1e9f;
    bool inside = false;
    for (size_t i = 0, before = points_.size() - 1; i < points_.size(); before = i++) {
        nearest = std::min(nearest, distance2(points_[before], points_[i], point));
        inside ^= isRightOf(point, points_[before], points_[i]);
    }
    return std::sqrt(nearest) * (inside ? 1.f : -1.f);
}

float Shoreline::length() const {
    float sum = 0;
    for (size_t i = 0; i < points_.size(); i++) sum += distance(points_[i], points_[(i + 1) % points_.size()]);
    return sum;
}

std::vector<Vec2> Shoreline::moved(float inland, int count) const {
    std::vector<Vec2> line = evenly(points_, length() / float(count), true), result;
    line.resize(size_t(count), line.back()); // the last may be lost or doubled by rounding
    for (int i = 0; i < count; i++) {
        // The direction from the neighbour before to the one after, turned left below. On the
        // lower side of a counter-clockwise line, (1, 0) becomes (0, 1), which points inland.
        Vec2 along = normalized(line[(i + 1) % count] - line[(i + count - 1) % count]);
        result.push_back(line[i] + Vec2{-along.y, along.x} * inland);
    }
    return result;
}

ClosedLine::ClosedLine(const std::vector<Vec2>& points, float reach)
    : reach_(reach) {
    float high = -1e9f;
    for (Vec2 p : points) low_ = std::min(low_, p.y - reach), high = std::max(high, p.y + reach);
    rows_.resize(size_t((high - low_) / reach) + 1);
    for (size_t i = 0, before = points.size() - 1; i < points.size(); before = i++) {
        Edge edge{points[before], points[i]};
        auto [low, high] = std::minmax(edge.from.y, edge.to.y);
        // An edge also enters the rows within `reach` above and below it, so isWithin misses
        // nothing as long as its distance is no larger than `reach`.
        for (size_t row = rowOf(low - reach), last = rowOf(high + reach); row <= last; row++)
            rows_[row].push_back(edge);
    }
}

// Heights beyond the line fall into the first or last row, where isRightOf still rejects the edges
// by height.
size_t ClosedLine::rowOf(float y) const { return std::min(size_t(std::max(y - low_, 0.f) / reach_), rows_.size() - 1); }

bool ClosedLine::isAround(Vec2 point) const {
    bool inside = false;
    for (const Edge& edge : rows_[rowOf(point.y)]) inside ^= isRightOf(point, edge.from, edge.to);
    return inside;
}

bool ClosedLine::isWithin(float distance, Vec2 point) const {
    return std::ranges::any_of(rows_[rowOf(point.y)], [&](const Edge& edge) {
        return distance2(edge.from, edge.to, point) <= distance * distance;
    });
}

std::vector<Vec2> evenly(const std::vector<Vec2>& line, float step, bool closed) {
    std::vector<Vec2> result;
    float left = 0;
    for (size_t i = 0; i + (closed ? 0 : 1) < line.size(); i++) {
        Vec2 a = line[i], b = line[(i + 1) % line.size()];
        float size = distance(a, b);
        // `left` carries the rest of a step round the corner: with step 3 and edges of length 4,
        // points lie at 0 and 3 on the first edge and at 2 on the second.
        for (; left < size; left += step) result.push_back(lerp(a, b, left / size));
        left -= size;
    }
    if (result.empty()) result = line;
    return result;
}

} // namespace engine
