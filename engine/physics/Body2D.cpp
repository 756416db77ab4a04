#include "engine/physics/Body2D.h"

#include "engine/object/Object.h"
#include "engine/physics/Collider2D.h"

namespace engine {

COMPONENT(Body2D)

void Body2D::onEnable() {
    if (Ref<Collider2D> collider = get<Collider2D>()) collider->rejoin();
}

void Body2D::onDisable() { onEnable(); }

} // namespace engine
