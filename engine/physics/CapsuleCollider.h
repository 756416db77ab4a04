#pragma once

#include "engine/physics/Collider.h"

namespace engine {

/// An upright cylinder with round ends.
class CapsuleCollider : public Collider {
public:
    FIELDS(CapsuleCollider, center_, radius_, height_)

    Vec3 center() const override { return center_; }
    float radius() const { return radius_; }
    float height() const { return height_; } ///< with both ends
    void set(Vec3 center, float radius, float height);

private:
    std::unique_ptr<btCollisionShape> makeShape() const override;
    Vec3 center_;
    float radius_ = 0.5f, height_ = 2;
};

} // namespace engine
