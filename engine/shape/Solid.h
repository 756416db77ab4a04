#pragma once

#include "engine/math/Mat4.h"

#include <vector>

namespace engine {

/// The surface of a body: corner points and the triangles between them, before it has a colour or a place. The cross
/// product of a triangle's first two edges points outwards.
struct Solid {
    std::vector<Vec3> points;
    std::vector<int> triangles; ///< three indices each

    void add(int a, int b, int c) { triangles.insert(triangles.end(), {a, b, c}); }
    void addQuad(int a, int b, int c, int d) { add(a, b, c), add(a, c, d); }
    /// Makes points at the same place one, and drops the triangles that vanish by it.
    void weld();
    /// Moved, turned and scaled; a mirroring matrix keeps the outside outside.
    void transform(const Mat4& matrix);
};

/// A curve through all points, `steps` pieces from each to the next.
std::vector<Vec2> curveThrough(const std::vector<Vec2>& points, int steps, bool closed);
std::vector<Vec3> curveThrough(const std::vector<Vec3>& points, int steps, bool closed);

/// The points with each corner between the first and the last cut round, `steps` pieces a corner.
std::vector<Vec2> roundCorners(const std::vector<Vec2>& points, float radius, int steps);

/// A profile turned round the y axis. x is the distance from the axis; the profile runs from below to above. It is
/// closed when both ends lie on the axis or the last point is the first.
Solid lathe(const std::vector<Vec2>& profile, int sides);

/// Round edges of `radius` in `steps` pieces. As large as half the size, it makes a ball.
Solid roundedBox(Vec3 size, float radius, int steps);

/// An icosahedron of radius 1 whose triangles were quartered `level` times.
Solid icosphere(int level);

/// An outline in x and y, counter-clockwise, made `depth` thick along z, with edges rounded by `bevel`.
Solid prism(const std::vector<Vec2>& outline, float depth, float bevel, int steps);

/// A round rod along a path, with a radius for each of its points and round ends.
Solid tube(const std::vector<Vec3>& path, const std::vector<float>& radii, int sides);

/// The triangles, by index, that fill an outline without crossing itself.
std::vector<int> fillOutline(const std::vector<Vec2>& outline);

} // namespace engine
