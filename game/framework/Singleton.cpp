/*
 * Puts an object without a parent below the one tagged GameController, if there is one and it
 * isn't that itself.
 */
#include "game/framework/Singleton.h"

namespace Pebblestone {

void SetDefaultParent(Transform& transform) {
    constexpr const char* controller = "GameController";
    Object& object = transform.object();
    if (object.parent() || object.tag() == controller) return;
    if (Ref<Object> parent = scenes().findTag(controller)) object.setParent(parent);
}

} // namespace Pebblestone
