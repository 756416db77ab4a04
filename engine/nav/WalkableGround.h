#pragma once

#include "engine/object/Component.h"

namespace engine {

/// Marks what its object's MeshRenderer shows as ground for walkers. Navigation reads it when it is told to refresh,
/// not when it moves.
class WalkableGround : public Component {
public:
    FIELDS(WalkableGround)

    /// Adds the three corners of each triangle, as they lie in the world.
    void addTriangles(std::vector<Vec3>& corners) const;
};

} // namespace engine
