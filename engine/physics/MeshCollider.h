#pragma once

#include "engine/physics/Collider.h"
#include "engine/render/Mesh.h"

namespace engine {

/// The triangles of a mesh, seen from outside only.
class MeshCollider : public Collider {
public:
    FIELDS(MeshCollider)

    void setMesh(std::shared_ptr<const Mesh> mesh);

private:
    std::unique_ptr<btCollisionShape> makeShape() const override;
    std::shared_ptr<const Mesh> mesh_;
};

} // namespace engine
