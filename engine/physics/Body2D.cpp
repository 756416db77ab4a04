/*
 * Passes being switched on or off, and each push, to the Collider2D beside it; without one,
 * nothing happens.
 */
#include "engine/physics/Body2D.h"

#include "engine/object/Object.h"
#include "engine/physics/Collider2D.h"

namespace engine {

COMPONENT(Body2D)

void Body2D::tellCollider() {
    if (Ref<Collider2D> collider = get<Collider2D>()) collider->rejoin();
}

void Body2D::push(Vec2 velocity) {
    if (Ref<Collider2D> collider = get<Collider2D>()) collider->push(velocity);
}

} // namespace engine
