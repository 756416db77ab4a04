#pragma once

#include "engine/math/Quat.h"

namespace engine {

/// Columns after one another, as shaders take them: m[column * 4 + row].
struct Mat4 {
    float m[16] = {1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1};

    static Mat4 pose(Vec3 position, Quat rotation, Vec3 scale);
    /// Cameras look along +z; depth runs from -1 (near) to 1 (far).
    static Mat4 perspective(float verticalFov, float aspect, float near, float far);
    static Mat4 orthographic(float left, float right, float bottom, float top, float near, float far);

    Mat4 operator*(const Mat4& o) const;
    Mat4 inverse() const;
    Vec3 point(Vec3 p) const {
        return {m[0] * p.x + m[4] * p.y + m[8] * p.z + m[12], m[1] * p.x + m[5] * p.y + m[9] * p.z + m[13],
                m[2] * p.x + m[6] * p.y + m[10] * p.z + m[14]};
    }
    Vec3 direction(Vec3 d) const {
        return {m[0] * d.x + m[4] * d.y + m[8] * d.z, m[1] * d.x + m[5] * d.y + m[9] * d.z,
                m[2] * d.x + m[6] * d.y + m[10] * d.z};
    }
    /// With the division by w; `w` itself tells points behind a camera (w <= 0).
    Vec4 project(Vec3 p) const;

    Vec3 position() const { return {m[12], m[13], m[14]}; }
    bool operator==(const Mat4&) const = default;
};

} // namespace engine
