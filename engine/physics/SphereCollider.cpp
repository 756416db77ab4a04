/*
 * Builds a Bullet sphere from the radius; setRadius() only marks the old shape, replaced at next
 * use.
 */
#include "engine/physics/SphereCollider.h"

#include <btBulletCollisionCommon.h>

namespace engine {

COMPONENT(SphereCollider)

void SphereCollider::setRadius(float radius) {
    radius_ = radius;
    reshape();
}

std::unique_ptr<btCollisionShape> SphereCollider::makeShape() const { return std::make_unique<btSphereShape>(radius_); }

} // namespace engine
