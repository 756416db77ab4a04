#pragma once

#include "game/Engine.h"

#include <optional>

namespace Pebblestone::Sound {

/// Where a sound comes from.
struct SoundSpot {
    SoundSpot() = default; ///< from nowhere: it is flat
    SoundSpot(Ref<Object> target)
        : target(target) {}
    SoundSpot(Object& target)
        : target(&target) {}
    SoundSpot(Vec3 position)
        : position(position) {}

    bool isFlat() const { return !target && !position; }

    Ref<Object> target; ///< which it follows
    std::optional<Vec3> position;
};

} // namespace Pebblestone::Sound
