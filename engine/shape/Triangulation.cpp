#include "engine/shape/Triangulation.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numeric>

namespace engine {

namespace {

struct Point {
    double x, y;
};

/// Grows point by point. Each triangle knows its neighbours, so a place is found by walking there from the last one.
class Triangulation {
public:
    explicit Triangulation(std::vector<Point> points)
        : points_(std::move(points)) {
        const int last = int(points_.size()) - 1;
        triangles_.reserve(points_.size() * 2);
        triangles_.push_back({{last - 2, last - 1, last}, {-1, -1, -1}}); // has all others inside
    }

    void add(int point) {
        const int first = find(point), second = int(triangles_.size()), third = second + 1;
        const Triangle around = triangles_[first];
        const auto [a, b, c] = around.corners;
        triangles_[first] = {{a, b, point}, {second, third, around.across[2]}};
        triangles_.push_back({{b, c, point}, {third, first, around.across[0]}});
        triangles_.push_back({{c, a, point}, {first, second, around.across[1]}});
        replaceNeighbour(around.across[0], first, second);
        replaceNeighbour(around.across[1], first, third);
        last_ = first;
        for (int triangle : {first, second, third}) turnEdge(triangle);
    }

    /// Those between the first `count` points.
    std::vector<int> among(int count) const {
        std::vector<int> all;
        all.reserve(triangles_.size() * 3);
        for (const Triangle& triangle : triangles_)
            if (std::ranges::all_of(triangle.corners, [&](int corner) { return corner < count; }))
                all.insert(all.end(), triangle.corners.begin(), triangle.corners.end());
        return all;
    }

private:
    struct Triangle {
        std::array<int, 3> corners; ///< counter-clockwise
        std::array<int, 3> across;  ///< the neighbour that each corner faces, or -1
    };

    /// Above 0 where `point` lies left of the way from `a` to `b`. Exactly the opposite for the way back, or two
    /// neighbours could send a search to each other for ever.
    double side(int a, int b, int point) const {
        if (a > b) return -side(b, a, point);
        const Point &from = points_[a], &to = points_[b], &p = points_[point];
        return (to.x - from.x) * (p.y - from.y) - (to.y - from.y) * (p.x - from.x);
    }

    int find(int point) const {
        for (int triangle = last_;;) {
            const auto& [corners, across] = triangles_[triangle];
            int way = 0;
            while (way < 3 && side(corners[(way + 1) % 3], corners[(way + 2) % 3], point) >= 0) way++;
            if (way == 3) return triangle;
            triangle = across[way];
        }
    }

    void replaceNeighbour(int triangle, int former, int neighbour) {
        if (triangle >= 0) *std::ranges::find(triangles_[triangle].across, former) = neighbour;
    }

    bool isInCircle(const Triangle& triangle, int point) const {
        const Point& p = points_[point];
        double x[3], y[3], square[3];
        for (int i = 0; i < 3; i++) {
            x[i] = points_[triangle.corners[i]].x - p.x, y[i] = points_[triangle.corners[i]].y - p.y;
            square[i] = x[i] * x[i] + y[i] * y[i];
        }
        return square[0] * (x[1] * y[2] - x[2] * y[1]) + square[1] * (x[2] * y[0] - x[0] * y[2]) +
                   square[2] * (x[0] * y[1] - x[1] * y[0]) >
               0;
    }

    /// The last corner is the new point. When it lies in the circle of the neighbour that it faces, the edge between
    /// the two is turned to lead to it, and the same is asked of the two edges behind.
    void turnEdge(int index) {
        const Triangle triangle = triangles_[index];
        const int other = triangle.across[2];
        if (other < 0 || !isInCircle(triangles_[other], triangle.corners[2])) return;
        const Triangle beyond = triangles_[other];
        const size_t facing = size_t(std::ranges::find(beyond.across, index) - beyond.across.begin());
        const int far = beyond.corners[facing];
        const int besideA = beyond.across[(facing + 1) % 3], besideB = beyond.across[(facing + 2) % 3];
        const auto [a, b, point] = triangle.corners;
        triangles_[index] = {{a, far, point}, {other, triangle.across[1], besideA}};
        triangles_[other] = {{far, b, point}, {triangle.across[0], index, besideB}};
        replaceNeighbour(besideA, other, index);
        replaceNeighbour(triangle.across[0], index, other);
        turnEdge(index);
        turnEdge(other);
    }

    std::vector<Point> points_;
    std::vector<Triangle> triangles_;
    int last_ = 0; ///< where the last point was added
};

} // namespace

std::vector<int> triangulate(const std::vector<Vec2>& points) {
    std::vector<Point> all;
    Vec2 low{1e9f, 1e9f}, high{-1e9f, -1e9f};
    for (Vec2 p : points) {
        all.push_back({p.x, p.y});
        low = {std::min(low.x, p.x), std::min(low.y, p.y)}, high = {std::max(high.x, p.x), std::max(high.y, p.y)};
    }
    const double size = std::max(high.x - low.x, high.y - low.y) + 1, x = low.x, y = low.y;
    all.insert(all.end(), {{x - 20 * size, y - 10 * size}, {x + 20 * size, y - 10 * size}, {x, y + 30 * size}});
    Triangulation triangulation(all);

    // Up one strip and down the next, so that each point lies near the one before.
    const double strip = 2 * size / std::sqrt(double(points.size()) + 1);
    std::vector<int> order(points.size());
    std::iota(order.begin(), order.end(), 0);
    std::ranges::sort(order, {}, [&](int index) {
        const int column = int((all[index].x - x) / strip);
        return std::pair(column, column % 2 ? -all[index].y : all[index].y);
    });
    for (int index : order) triangulation.add(index);
    return triangulation.among(int(points.size()));
}

} // namespace engine
