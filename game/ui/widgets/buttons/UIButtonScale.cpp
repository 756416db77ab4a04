/*
 * A press plays the end tween when there is no Control, or one that is both enabled and usable.
 */
#include "game/ui/widgets/buttons/UIButtonScale.h"

#include "engine/ui/Control.h"

COMPONENT(UIButtonScale)

void UIButtonScale::onPointerDown(const Pointer&) {
    Ref<Control> control = get<Control>();
    if (!control || (control->enabled() && control->usable()))
        PlayEndTween();
    else
        StartScale();
}
