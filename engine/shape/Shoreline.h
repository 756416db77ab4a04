#pragma once

#include "engine/math/Vector.h"

#include <vector>

namespace engine {

/// The line where an island meets the sea, seen from above: a closed curve, counter-clockwise.
class Shoreline {
public:
    /// A curve through all points.
    explicit Shoreline(const std::vector<Vec2>& points);

    /// How far a point lies from it, below 0 out in the sea.
    float inland(Vec2 point) const;
    float length() const;
    /// Its points, `count` of them at even distances, moved inland.
    std::vector<Vec2> moved(float inland, int count) const;

private:
    std::vector<Vec2> points_;
};

/// A closed line of points for many questions: each looks only at the edges of its height.
class ClosedLine {
public:
    /// `reach` is the largest distance that will be asked for.
    ClosedLine(const std::vector<Vec2>& points, float reach);
    bool isAround(Vec2 point) const;
    bool isWithin(float distance, Vec2 point) const;

private:
    struct Edge {
        Vec2 from, to;
    };
    size_t rowOf(float y) const;

    float reach_, low_ = 1e9f;
    std::vector<std::vector<Edge>> rows_; ///< each as high as it reaches, with all edges that come so near
};

/// Points at equal steps along a line.
std::vector<Vec2> evenly(const std::vector<Vec2>& line, float step, bool closed);

} // namespace engine
