#pragma once

#include "engine/math/Vector.h"

namespace engine {

/// A rotation. Left-handed world: y up, forward +z, right +x; positive pitch looks down, yaw 90 faces +x.
struct Quat {
    float x = 0, y = 0, z = 0, w = 1;

    /// Turns by roll (z), then pitch (x), then yaw (y), in degrees.
    static Quat euler(Vec3 angles);
    static Quat euler(float x, float y, float z) { return euler({x, y, z}); }
    static Quat axis(Vec3 axis, float angle);
    /// Faces `forward`; a zero direction gives no rotation.
    static Quat look(Vec3 forward, Vec3 up = {0, 1, 0});
    static Quat fromTo(Vec3 from, Vec3 to);

    /// Euler degrees, each 0 to 360.
    Vec3 angles() const;

    Quat inverse() const { return {-x, -y, -z, w}; }
    Quat operator*(Quat o) const;
    Vec3 operator*(Vec3 v) const;
    bool operator==(const Quat&) const = default;
};

float dot(Quat a, Quat b);
Quat normalized(Quat q);
/// Degrees between two rotations; 0 when they are the same but for rounding.
float angleBetween(Quat a, Quat b);
/// The factors of all three are held within 0 and 1.
Quat slerp(Quat a, Quat b, float t);
Quat nlerp(Quat a, Quat b, float t);
Quat rotateTowards(Quat from, Quat to, float maxDegrees);

} // namespace engine
