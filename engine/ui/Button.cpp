/*
 * Raises `click` only for pointer clicks that `takesClick` accepts.
 */
#include "engine/ui/Button.h"

namespace engine {

COMPONENT(Button)

void Button::onPointerClick(const Pointer& pointer) {
    if (takesClick(pointer)) click();
}

} // namespace engine
