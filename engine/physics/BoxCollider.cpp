/*
 * Builds a Bullet box, which takes half sizes: a size of 1, 1, 1 reaches 0.5 each way.
 */
#include "engine/physics/BoxCollider.h"

#include <btBulletCollisionCommon.h>

namespace engine {

COMPONENT(BoxCollider)

void BoxCollider::setSize(Vec3 size) {
    size_ = size;
    reshape();
}

std::unique_ptr<btCollisionShape> BoxCollider::makeShape() const {
    return std::make_unique<btBoxShape>(btVector3(size_.x, size_.y, size_.z) / 2);
}

} // namespace engine
