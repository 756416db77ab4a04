/*
 * Builds a Bullet capsule, whose height leaves out the round ends: 2 with radius 0.5 gives 1, and
 * never below 0.
 */
#include "engine/physics/CapsuleCollider.h"

#include <btBulletCollisionCommon.h>

namespace engine {

COMPONENT(CapsuleCollider)

void CapsuleCollider::setSize(float radius, float height) {
    radius_ = radius;
    height_ = height;
    reshape();
}

std::unique_ptr<btCollisionShape> CapsuleCollider::makeShape() const {
    return std::make_unique<btCapsuleShape>(radius_, std::max(height_ - 2 * radius_, 0.f));
}

} // namespace engine
