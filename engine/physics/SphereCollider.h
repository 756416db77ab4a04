/*
 * A ball-shaped Collider, one unit across by default, before its object's scale.
 */
#pragma once

#include "engine/physics/Collider.h"

namespace engine {

class SphereCollider : public Collider {
public:
    FIELDS(SphereCollider, radius_)

    void setRadius(float radius);

private:
    std::unique_ptr<btCollisionShape> makeShape() const override;
    float radius_ = 0.5f;
};

} // namespace engine
