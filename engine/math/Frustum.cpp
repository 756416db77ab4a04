/*
 * Takes six planes out of a matrix and tests boxes and points against them.
 */
#include "engine/math/Frustum.h"

namespace engine {

Frustum::Frustum(const Mat4& viewProjection) {
    const float* m = viewProjection.m;
    for (int i = 0; i < 6; i++) {
        int row = i / 2;
        float sign = i % 2 ? -1.f : 1.f;
        // Inside means -w <= x, y, z <= w after the matrix, so each plane is the row of w plus or
        // minus another, facing inward.
        planes_[i] = {m[3] + sign * m[row], m[7] + sign * m[row + 4], m[11] + sign * m[row + 8],
                      m[15] + sign * m[row + 12]};
    }
}

bool Frustum::touches(const Bounds& bounds, Vec3 way) const {
    for (const Vec4& plane : planes_) { // the corner furthest along the plane's direction decides
        float x = plane.x > 0 ? bounds.max.x : bounds.min.x, y = plane.y > 0 ? bounds.max.y : bounds.min.y;
        float z = plane.z > 0 ? bounds.max.z : bounds.min.z;
        // The way counts only where it leads inward.
        float nearer = std::max(plane.x * way.x + plane.y * way.y + plane.z * way.z, 0.f);
        if (plane.x * x + plane.y * y + plane.z * z + plane.w + nearer < 0) return false;
    }
    return true;
}

float Frustum::nearness(Vec3 point, float reach) const {
    float inside = 0; // or how far outside, below 0
    for (const Vec4& plane : planes_) {
        const Vec3 normal = {plane.x, plane.y, plane.z};
        // Divided by the normal's length to get a true distance; touches() needs only the sign.
        // Being 5 outside with a reach of 10 gives 0.5.
        inside = std::min(inside, (dot(normal, point) + plane.w) / length(normal));
    }
    return clamp01(1 + inside / reach);
}

} // namespace engine
