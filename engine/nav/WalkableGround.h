#pragma once

#include "engine/math/Bounds.h"
#include "engine/object/Component.h"

namespace engine {

/// Marks what its object's MeshRenderer shows as ground for walkers. Navigation reads it when it is told to refresh,
/// not when it appears or moves.
class WalkableGround : public Component {
public:
    FIELDS(WalkableGround)

    /// Its room in the world.
    Bounds bounds() const;
    /// Three corners for each triangle, in the world.
    std::vector<Vec3> triangles() const;

protected:
    void onEnable() override;
    void onDisable() override;
};

} // namespace engine
