/*
 * Turns off the toggles below the group except the given one; those already off raise nothing.
 */
#include "engine/ui/ToggleGroup.h"

namespace engine {

COMPONENT(ToggleGroup)

void ToggleGroup::turnOffOthers(const Toggle& toggle) {
    for (const Ref<Toggle>& other : object().findAll<Toggle>())
        if (other && other != &toggle) other->setOn(false);
}

} // namespace engine
