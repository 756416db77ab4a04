#pragma once

#include "engine/physics/Collider.h"

namespace engine {

/// The mesh that its object's MeshRenderer shows when the collider is first used; rays see it from outside only.
class MeshCollider : public Collider {
public:
    FIELDS(MeshCollider)

private:
    std::unique_ptr<btCollisionShape> makeShape() const override;
};

} // namespace engine
