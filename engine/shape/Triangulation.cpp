#include "engine/shape/Triangulation.h"

#include <algorithm>
#include <numeric>

namespace engine {

namespace {

struct Point {
    double x, y;
};

/// A triangle with the circle through its corners, inside which no other point may lie.
struct Candidate {
    int corners[3];
    double x, y, radius2;
};

Candidate makeCandidate(const std::vector<Point>& points, int a, int b, int c) {
    Point p = points[a];
    double bx = points[b].x - p.x, by = points[b].y - p.y, cx = points[c].x - p.x, cy = points[c].y - p.y;
    double area = 2 * (bx * cy - by * cx), b2 = bx * bx + by * by, c2 = cx * cx + cy * cy;
    double x = (cy * b2 - by * c2) / area, y = (bx * c2 - cx * b2) / area;
    return {{a, b, c}, p.x + x, p.y + y, x * x + y * y};
}

} // namespace

/// Adds point after point from left to right: triangles whose circle lies behind are done and need no more looks.
std::vector<int> triangulate(const std::vector<Vec2>& points) {
    int count = int(points.size());
    std::vector<Point> all;
    Vec2 low{1e9f, 1e9f}, high{-1e9f, -1e9f};
    for (Vec2 p : points) {
        all.push_back({p.x, p.y});
        low = {std::min(low.x, p.x), std::min(low.y, p.y)}, high = {std::max(high.x, p.x), std::max(high.y, p.y)};
    }
    double size = std::max(high.x - low.x, high.y - low.y) + 1, x = low.x, y = low.y;
    all.insert(all.end(), {{x - 20 * size, y - 10 * size}, {x + 20 * size, y - 10 * size}, {x, y + 30 * size}});
    std::vector<int> order(points.size());
    std::iota(order.begin(), order.end(), 0);
    std::sort(order.begin(), order.end(), [&](int a, int b) { return points[a].x < points[b].x; });

    std::vector<Candidate> open{makeCandidate(all, count, count + 1, count + 2)}, done;
    std::vector<std::pair<int, int>> edges;
    for (int index : order) {
        Point p = all[index];
        edges.clear();
        for (size_t i = 0; i < open.size();) {
            const Candidate& triangle = open[i];
            double dx = p.x - triangle.x, dy = p.y - triangle.y;
            const bool isDone = dx > 0 && dx * dx > triangle.radius2;
            if (!isDone && dx * dx + dy * dy >= triangle.radius2) {
                i++;
                continue;
            }
            if (isDone)
                done.push_back(triangle);
            else
                for (int k = 0; k < 3; k++) edges.emplace_back(triangle.corners[k], triangle.corners[(k + 1) % 3]);
            open[i] = open.back(); // cheaper than moving all that follow
            open.pop_back();
        }
        // Only edges around the hole are left; those inside were seen from both sides.
        for (auto [a, b] : edges)
            if (std::find(edges.begin(), edges.end(), std::pair(b, a)) == edges.end())
                open.push_back(makeCandidate(all, a, b, index));
    }
    done.insert(done.end(), open.begin(), open.end());

    std::vector<int> triangles;
    for (const Candidate& triangle : done)
        if (std::all_of(triangle.corners, triangle.corners + 3, [&](int corner) { return corner < count; }))
            triangles.insert(triangles.end(), triangle.corners, triangle.corners + 3);
    return triangles;
}

} // namespace engine
