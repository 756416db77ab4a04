#pragma once

#include "engine/physics/Collider.h"

namespace engine {

class SphereCollider : public Collider {
public:
    FIELDS(SphereCollider, center_, radius_)

    Vec3 center() const override { return center_; }
    float radius() const { return radius_; }
    void set(Vec3 center, float radius);

private:
    std::unique_ptr<btCollisionShape> makeShape() const override;
    Vec3 center_;
    float radius_ = 0.5f;
};

} // namespace engine
