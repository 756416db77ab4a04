/*
 * A box-shaped Collider, given by its full edge lengths before its object's scale.
 */
#pragma once

#include "engine/physics/Collider.h"

namespace engine {

class BoxCollider : public Collider {
public:
    FIELDS(BoxCollider, size_)

    void setSize(Vec3 size);

private:
    std::unique_ptr<btCollisionShape> makeShape() const override;
    Vec3 size_{1, 1, 1};
};

} // namespace engine
