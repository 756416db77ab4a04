/*
 * Drops the Box2D body and makes a new one in the Physics2D above, but only while this and any
 * Body2D beside it are running.
 */
#include "engine/physics/Collider2D.h"

#include "engine/physics/Body2D.h"
#include "engine/physics/Physics2D.h"

#include <box2d/box2d.h>

namespace engine {

COMPONENT(Collider2D)

void Collider2D::rejoin() {
    if (body_ && space_) space_->world_->DestroyBody(body_);
    body_ = nullptr;
    Ref<Body2D> mover = get<Body2D>();
    if (!running() || (mover && !mover->running())) return;
    space_ = object().findAbove<Physics2D>();
    if (!space_) throw Error("a Collider2D needs a Physics2D above it");
    body_ = space_->makeBody(*this);
}

} // namespace engine
