#pragma once

#include "engine/physics/Collider.h"

namespace engine {

/// An upright cylinder with round ends.
class CapsuleCollider : public Collider {
public:
    FIELDS(CapsuleCollider, radius_, height_)

    void setSize(float radius, float height);

private:
    std::unique_ptr<btCollisionShape> makeShape() const override;
    float radius_ = 0.5f, height_ = 2; ///< the height with both ends
};

} // namespace engine
