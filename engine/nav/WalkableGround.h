#pragma once

#include "engine/object/Component.h"
#include "engine/render/Mesh.h"

namespace engine {

/// Marks its object's mesh as ground for walkers. Navigation reads it when it is told to refresh, not when it moves.
class WalkableGround : public Component {
public:
    FIELDS(WalkableGround)

    std::shared_ptr<const Mesh> mesh;

    /// Adds the three corners of each triangle, as they lie in the world.
    void addTriangles(std::vector<Vec3>& corners) const;
};

} // namespace engine
