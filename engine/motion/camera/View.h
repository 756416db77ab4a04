#pragma once

#include "engine/math/Quat.h"

namespace engine {

/// What a camera shows depends on this.
struct View {
    Vec3 position;
    Quat rotation;
    float fieldOfView = 0, sway = 0;
};

inline View lerp(const View& a, const View& b, float t) {
    return {lerp(a.position, b.position, t), slerp(a.rotation, b.rotation, t), lerp(a.fieldOfView, b.fieldOfView, t),
            lerp(a.sway, b.sway, t)};
}

} // namespace engine
