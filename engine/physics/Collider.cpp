/*
 * Ties a Bullet collision object to a component and keeps it in the physics world only while the
 * component is enabled. Setters just mark the shape as outdated; follow() makes it anew and copies
 * the pose when a ray, a step or bounds() next needs them.
 */
#include "engine/physics/Collider.h"

#include "engine/physics/Physics.h"

#include <btBulletCollisionCommon.h>

namespace engine {

COMPONENT(Collider)

Collider::Collider()
    : body_(std::make_unique<btCollisionObject>()) {
    body_->setUserPointer(this);
}

Collider::~Collider() = default;

void Collider::onEnable() { physics().add(*this); }
void Collider::onDisable() { physics().remove(*this); }

void Collider::setCenter(Vec3 center) {
    center_ = center;
    reshape();
}

void Collider::setTrigger(bool trigger) {
    if (trigger == trigger_) return;
    // Taken out under the old flag and put back under the new one, so that the count of triggers
    // in Physics stays right.
    if (running()) physics().remove(*this);
    trigger_ = trigger;
    if (running()) physics().add(*this);
}

/// Brings the body to where the object is.
void Collider::follow() {
    const Mat4& pose = transform().matrix();
    if (pose == pose_ && !outdated_) return;
    pose_ = pose;
    if (std::exchange(outdated_, false)) {
        auto shape = makeShape();
        // The body gets the new shape before the move below frees the old one.
        body_->setCollisionShape(shape.get());
        shape_ = std::move(shape);
    }
    Vec3 place = pose.point(center_), scale = transform().scale();
    Quat turn = transform().rotation();
    btVector3 size(scale.x, scale.y, scale.z);
    size.setMax({1e-3f, 1e-3f, 1e-3f}); // a mesh of no size can't be searched
    if (size != shape_->getLocalScaling()) shape_->setLocalScaling(size);
    body_->setWorldTransform(btTransform({turn.x, turn.y, turn.z, turn.w}, {place.x, place.y, place.z}));
    physics().moved(*this);
}

Bounds Collider::bounds() {
    follow();
    btVector3 low, high;
    shape_->getAabb(body_->getWorldTransform(), low, high);
    return {{low.x(), low.y(), low.z()}, {high.x(), high.y(), high.z()}};
}

} // namespace engine
