/*
 * Builds the triangle surfaces that shapes are made of, and the curves and outlines they start
 * from. Lathe, prism and tube lay out rings with the same number of points, one after the other,
 * and joinRings puts a skin between neighbours. These three and roundedBox may place several
 * points at one spot and leave it to weld to make them one. Every builder has to keep its
 * triangles turned outwards, which is why some swap corners.
 */
#include "engine/shape/Solid.h"

#include "engine/fields/Error.h"

#include <map>
#include <numeric>
#include <tuple>
#include <utility>

namespace engine {

void Solid::weld() {
    std::map<std::tuple<int, int, int>, int> places;
    std::vector<Vec3> kept;
    std::vector<int> index;
    for (Vec3 p : points) {
        // Coordinates are rounded to a grid of about 0.0001, and the first point in a grid place
        // stands for all later ones there.
        auto grid = [](float v) { return int(std::lround(v * 9973.17f)); }; // no round number lies between two places
        auto [place, isNew] = places.try_emplace({grid(p.x), grid(p.y), grid(p.z)}, int(kept.size()));
        if (isNew) kept.push_back(p);
        index.push_back(place->second);
    }
    std::vector<int> corners;
    for (size_t i = 0; i < triangles.size(); i += 3) {
        int a = index[triangles[i]], b = index[triangles[i + 1]], c = index[triangles[i + 2]];
        // A triangle with two corners in one place has no area left, like half of each quad at the
        // tip of a lathe.
        if (a != b && b != c && c != a) corners.insert(corners.end(), {a, b, c});
    }
    points = std::move(kept);
    triangles = std::move(corners);
}

void Solid::transform(const Mat4& matrix) {
    for (Vec3& p : points) p = matrix.point(p);
    const float* m = matrix.m;
    // The three columns are the turned axes. A negative triple product means that the matrix
    // mirrors, which would turn triangles inside out, so two corners of each are swapped.
    bool mirrors = dot(cross({m[0], m[1], m[2]}, {m[4], m[5], m[6]}), {m[8], m[9], m[10]}) < 0;
    for (size_t i = 0; mirrors && i < triangles.size(); i += 3) std::swap(triangles[i], triangles[i + 1]);
}

template <class V> static std::vector<V> curve(const std::vector<V>& points, int steps, bool closed) {
    int count = int(points.size());
    // A closed line wraps round for its neighbours; an open one repeats its end points.
    auto at = [&](int i) { return closed ? points[(i + count) % count] : points[clamp(i, 0, count - 1)]; };
    std::vector<V> result;
    for (int i = 0; i < (closed ? count : count - 1); i++) {
        V a = at(i - 1), b = at(i), c = at(i + 1), d = at(i + 2);
        for (int k = 0; k < steps; k++) {
            float t = float(k) / float(steps);
            // A Catmull-Rom curve: t = 0 gives `b` and t = 1 would give `c`, while `a` and `d`
            // only shape the bend.
            result.push_back(
                (b * 2 + (c - a) * t + (a * 2 - b * 5 + c * 4 - d) * (t * t) + (b * 3 - a - c * 3 + d) * (t * t * t)) *
                0.5f);
        }
    }
    // Each piece stops short of its end, which the next piece adds, so an open line still lacks
    // its last point. Four points in 3 steps give 3 * 3 + 1 = 10.
    if (!closed && count > 0) result.push_back(points.back());
    return result;
}

std::vector<Vec2> curveThrough(const std::vector<Vec2>& points, int steps, bool closed) {
    return curve(points, steps, closed);
}
std::vector<Vec3> curveThrough(const std::vector<Vec3>& points, int steps, bool closed) {
    return curve(points, steps, closed);
}

std::vector<Vec2> roundCorners(const std::vector<Vec2>& points, float radius, int steps) {
    if (radius <= 0 || points.size() < 3) return points;
    std::vector<Vec2> result{points.front()};
    for (size_t i = 1; i + 1 < points.size(); i++) {
        Vec2 corner = points[i], before = points[i - 1] - corner, after = points[i + 1] - corner;
        // A cut takes at most half of an edge, so the cuts at its two ends cannot overlap.
        Vec2 from = corner + normalized(before) * std::min(radius, length(before) / 2);
        Vec2 to = corner + normalized(after) * std::min(radius, length(after) / 2);
        for (int k = 0; k <= steps; k++) {
            float t = float(k) / float(steps);
            // A quadratic curve that leaves along one edge and arrives along the other, with the
            // corner as its control point.
            result.push_back(lerp(lerp(from, corner, t), lerp(corner, to, t), t));
        }
    }
    result.push_back(points.back());
    return result;
}

/// Joins rings of `sides` points each, one after the other, into a skin.
static void joinRings(Solid& solid, int rings, int sides) {
    for (int ring = 0; ring + 1 < rings; ring++)
        for (int i = 0; i < sides; i++) {
            // `next` wraps to the start of the ring, so no seam is left. The triangles face
            // outwards when the rings climb along y and each turns from x towards z.
            int next = (i + 1) % sides, low = ring * sides, high = low + sides;
            solid.addQuad(low + i, high + i, high + next, low + next);
        }
}

Solid lathe(const std::vector<Vec2>& profile, int sides) {
    Solid solid;
    for (Vec2 p : profile)
        for (int i = 0; i < sides; i++) {
            float angle = 2 * pi * float(i) / float(sides);
            solid.points.push_back({p.x * std::cos(angle), p.y, p.x * std::sin(angle)});
        }
    joinRings(solid, int(profile.size()), sides);
    // A profile point on the axis gives a whole ring in one place, which becomes a single tip
    // here.
    solid.weld();
    return solid;
}

Solid roundedBox(Vec3 size, float radius, int steps) {
    Vec3 half = size * 0.5f;
    // A larger radius would make the core negative. Size (2, 1, 4) allows 0.5 at most and leaves a
    // core of (0.5, 0, 1.5).
    radius = std::min({radius, half.x, half.y, half.z});
    Vec3 core = half - Vec3{radius, radius, radius};
    // Along each axis of a face: the rounded part before the flat one, then the one behind it.
    std::vector<std::pair<float, float>> marks; // the slope of a direction, the side it lies on
    // The tangent spaces the directions by even angles. Slope 0 comes twice, once for each side,
    // and the flat part of the face spans the gap between the two. One step gives the slopes -1,
    // 0, 0, 1.
    for (int i = 0; i <= steps; i++) marks.emplace_back(std::tan(45 * degrees * (float(i) / float(steps) - 1)), -1.f);
    for (int i = 0; i <= steps; i++) marks.emplace_back(std::tan(45 * degrees * float(i) / float(steps)), 1.f);

    Solid solid;
    int count = int(marks.size());
    for (int axis = 0; axis < 3; axis++)
        for (float side : {-1.f, 1.f}) {
            int first = int(solid.points.size());
            for (auto [u, uSide] : marks)
                for (auto [v, vSide] : marks) {
                    Vec3 corner = Vec3{side, uSide, vSide}, way = normalized(Vec3{side, u, v});
                    auto turned = [&](Vec3 p) {
                        // The axes are rotated in a cycle, not swapped, so the order of corners
                        // chosen by `side` below holds for all three.
                        return axis == 0 ? p : axis == 1 ? Vec3{p.z, p.x, p.y} : Vec3{p.y, p.z, p.x};
                    };
                    solid.points.push_back(turned(corner) * core + turned(way) * radius);
                }
            for (int i = 0; i + 1 < count; i++)
                for (int k = 0; k + 1 < count; k++) {
                    int a = first + i * count + k, b = a + count, c = b + 1, d = a + 1;
                    side > 0 ? solid.addQuad(a, b, c, d) : solid.addQuad(a, d, c, b);
                }
        }
    // Neighbouring faces each bring their own points along a shared edge; welding closes the skin.
    solid.weld();
    return solid;
}

Solid icosphere(int level) {
    // With the golden ratio all edges of the twelve corners are equally long. The corners reach
    // the radius of 1 only in the last loop.
    const float g = (1 + std::sqrt(5.f)) / 2;
    Solid solid{{{-1, g, 0},
                 {1, g, 0},
                 {-1, -g, 0},
                 {1, -g, 0},
                 {0, -1, g},
                 {0, 1, g},
                 {0, -1, -g},
                 {0, 1, -g},
                 {g, 0, -1},
                 {g, 0, 1},
                 {-g, 0, -1},
                 {-g, 0, 1}},
                {0, 11, 5, 0, 5, 1, 0, 1, 7, 0, 7, 10, 0, 10, 11, 1, 5, 9, 5, 11, 4,  11, 10, 2,  10, 7, 6, 7, 1, 8,
                 3, 9,  4, 3, 4, 2, 3, 2, 6, 3, 6, 8,  3, 8,  9,  4, 9, 5, 2, 4,  11, 6,  2,  10, 8,  6, 7, 9, 8, 1}};
    for (; level > 0; level--) {
        // The old triangles are taken out and four put in for each: 20, then 80, then 320.
        std::vector<int> corners = std::exchange(solid.triangles, {});
        std::map<std::pair<int, int>, int> middles;
        auto middle = [&](int a, int b) {
            // The sorted pair makes both triangles at an edge find the same middle, whichever way
            // round they name it. A second point there would leave the two unconnected.
            auto [found, isNew] = middles.try_emplace(std::minmax(a, b), int(solid.points.size()));
            // The sum is not scaled to length 1, as only its direction counts: points are
            // normalized before they are added and once more at the end.
            if (isNew) solid.points.push_back(normalized(solid.points[a]) + normalized(solid.points[b]));
            return found->second;
        };
        for (size_t i = 0; i < corners.size(); i += 3) {
            int a = corners[i], b = corners[i + 1], c = corners[i + 2];
            int ab = middle(a, b), bc = middle(b, c), ca = middle(c, a);
            solid.add(a, ab, ca), solid.add(ab, b, bc), solid.add(ca, bc, c), solid.add(ab, bc, ca);
        }
    }
    for (Vec3& p : solid.points) p = normalized(p);
    return solid;
}

static float cross2(Vec2 a, Vec2 b) { return a.x * b.y - a.y * b.x; }

std::vector<int> fillOutline(const std::vector<Vec2>& outline) {
    std::vector<int> left(outline.size()), triangles;
    std::iota(left.begin(), left.end(), 0);
    auto isEar = [&](Vec2 a, Vec2 b, Vec2 c) {
        // A corner that turns right or runs straight on is no ear.
        if (cross2(b - a, c - b) <= 0) return false;
        for (int i : left) {
            Vec2 p = outline[i];
            // Compared by place, not by index, so a doubled point does not block its own ear.
            if (p == a || p == b || p == c) continue;
            if (cross2(b - a, p - a) >= 0 && cross2(c - b, p - b) >= 0 && cross2(a - c, p - c) >= 0) return false;
        }
        return true;
    };
    // Ears are cut in turns around the outline: cutting at one place would leave a fan of slivers.
    for (size_t at = 0, misses = 0; left.size() > 2;) {
        size_t count = left.size(), b = at % count, a = (b + count - 1) % count, c = (b + 1) % count;
        // A cut resets `misses`, so this means that a whole round found no ear.
        if (misses > count) throw Error("the outline crosses itself or runs clockwise");
        if (isEar(outline[left[a]], outline[left[b]], outline[left[c]])) {
            triangles.insert(triangles.end(), {left[a], left[b], left[c]});
            left.erase(left.begin() + long(b));
            // After the erase, `b` is the place of the following point, which is passed over. A
            // square cuts 3 0 1 first, goes on at point 2 and ends with 1 2 3.
            misses = 0, at = b + 1;
        } else {
            misses++, at++;
        }
    }
    return triangles;
}

/// The outline moved inwards by `distance`, square to its edges.
static std::vector<Vec2> shrunk(const std::vector<Vec2>& outline, float distance) {
    std::vector<Vec2> result;
    size_t count = outline.size();
    for (size_t i = 0; i < count; i++) {
        Vec2 in = normalized(outline[i] - outline[(i + count - 1) % count]);
        Vec2 out = normalized(outline[(i + 1) % count] - outline[i]);
        // The sum of both edges' left normals points into a counter-clockwise outline. At a right
        // angle it stands 45 degrees from each, so `reach` is 1 / 0.707 = 1.41 and both edges move
        // by exactly `distance`. The limit of 0.4 holds the reach to 2.5.
        Vec2 inward = normalized(Vec2{-in.y - out.y, in.x + out.x});
        // Sharp corners move further, yet never run away.
        float reach = 1 / std::max(dot(inward, Vec2{-in.y, in.x}), 0.4f);
        result.push_back(outline[i] + inward * (distance * reach));
    }
    return result;
}

Solid prism(const std::vector<Vec2>& outline, float depth, float bevel, int steps) {
    Solid solid;
    // Front and back edges share the depth, so neither may round more than half of it.
    bevel = std::min(bevel, depth / 2);
    int rings = 0, sides = int(outline.size());
    auto ring = [&](float inset, float z) {
        for (Vec2 p : shrunk(outline, inset)) solid.points.push_back({p.x, p.y, z});
        rings++;
    };
    auto rounded = [&](float side) {
        for (int i = 0; i <= steps; i++) {
            // The rings run from back to front. Behind, the angle grows from 0 to 90 degrees and
            // the inset shrinks from `bevel` to 0; in front, both run the other way.
            float angle = 90 * degrees * float(side < 0 ? i : steps - i) / float(steps);
            ring(bevel * (1 - std::sin(angle)), side * (depth / 2 - bevel * (1 - std::cos(angle))));
        }
    };
    if (bevel <= 0)
        steps = 0, ring(0, -depth / 2), ring(0, depth / 2);
    else
        rounded(-1), rounded(1);
    joinRings(solid, rings, sides);
    // These rings turn from x towards y while they advance along z, so joinRings leaves the skin
    // facing inwards.
    for (size_t i = 0; i < solid.triangles.size(); i += 3) std::swap(solid.triangles[i], solid.triangles[i + 1]);

    // The same inset as the outermost rings, so the lid's indices fit the first ring as they are
    // and the last one once `last` is added. The back lid is wound the other way to face
    // backwards.
    std::vector<Vec2> cap = shrunk(outline, std::max(bevel, 0.f));
    std::vector<int> lid = fillOutline(cap);
    int last = (rings - 1) * sides;
    for (size_t i = 0; i < lid.size(); i += 3) {
        solid.add(last + lid[i], last + lid[i + 1], last + lid[i + 2]);
        solid.add(lid[i], lid[i + 2], lid[i + 1]);
    }
    solid.weld();
    return solid;
}

Solid tube(const std::vector<Vec3>& path, const std::vector<float>& radii, int sides) {
    Solid solid;
    int rings = 0, count = int(path.size());
    Vec3 side;
    auto ring = [&](Vec3 center, Vec3 along, float radius) {
        // The side turns no more than the path does, so the skin never twists.
        Vec3 kept = normalized(side - along * dot(side, along));
        // `kept` is zero when there is no earlier side to carry over. A side square to the path is
        // then chosen, with the x axis as helper where the path is steep, because a cross product
        // with y would nearly vanish there.
        side =
            kept == Vec3{} ? normalized(cross(along, std::fabs(along.y) < 0.9f ? Vec3{0, 1, 0} : Vec3{1, 0, 0})) : kept;
        // In this order a path along y turns its rings from x towards z as in lathe, so the skin
        // needs no swap.
        Vec3 other = cross(side, along);
        for (int i = 0; i < sides; i++) {
            float angle = 2 * pi * float(i) / float(sides);
            solid.points.push_back(center + (side * std::cos(angle) + other * std::sin(angle)) * radius);
        }
        rings++;
    };
    int capSteps = std::max(1, sides / 3);
    for (int i = 0; i < count; i++) {
        // Inner points take the direction between both neighbours, the ends that of their only
        // edge.
        Vec3 along = normalized(path[std::min(i + 1, count - 1)] - path[std::max(i - 1, 0)]);
        float radius = radii[i];
        // The first cap starts at its tip and stops before angle 0, because the full ring follows
        // below. With 12 sides it has 4 rings, at 90, 67.5, 45 and 22.5 degrees.
        for (int k = 0; i == 0 && k < capSteps; k++) {
            float angle = 90 * degrees * (1 - float(k) / float(capSteps));
            ring(path[i] - along * (radius * std::sin(angle)), along, radius * std::cos(angle));
        }
        ring(path[i], along, radius);
        // The last cap starts at 1, as the full ring is already there, and runs on to the tip,
        // where weld draws the tiny ring together.
        for (int k = 1; i == count - 1 && k <= capSteps; k++) {
            float angle = 90 * degrees * float(k) / float(capSteps);
            ring(path[i] + along * (radius * std::sin(angle)), along, radius * std::cos(angle));
        }
    }
    joinRings(solid, rings, sides);
    solid.weld();
    return solid;
}

} // namespace engine
