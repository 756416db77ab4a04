#pragma once

#include "game/Engine.h"

namespace Pebblestone::Sound {

/// How a thing in the world sounds to who looks at the world: where that is, and how far it is off.
struct Hearing {
    /// Seen from `eye` along `forward`; beyond `halfFov` degrees from there it is silent.
    Hearing(Vec3 eye, Vec3 forward, Vec3 up, Vec3 thing, float halfFov)
        : angle(signedAngle(forward, thing - eye, up))
        , volume(clamp01(1 - std::fabs(angle) / halfFov)) {}

    float angle;  ///< to the right, -180 to 180
    float volume; ///< 0 to 1, however far it is

    /// -1 is left, 1 right; ahead and behind are the middle.
    float pan() const { return std::copysign(clamp01(1 - std::fabs(std::fabs(angle) - 90) / 90), angle); }
};

} // namespace Pebblestone::Sound
