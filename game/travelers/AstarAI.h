#pragma once

#include "game/Engine.h"

/// Finds the ways of an actor, and knows where others find it.
class AstarAI : public Component {
public:
    FIELDS(AstarAI, targetViewOffset)

    Vec3 targetViewOffset{0, 1, 0}; ///< from its feet to what the camera looks at
};
