/*
 * A click plays the sound beside it, if there is one, and shows the explanation.
 */
#include "game/ui/widgets/buttons/ClickOpenObject.h"

#include "game/ui/widgets/buttons/CustomButtonSound.h"

COMPONENT(ClickOpenObject)

void ClickOpenObject::onPointerClick(const Pointer&) {
    if (auto sound = get<CustomButtonSound>()) sound->PlaySound();
    _showObject->object().show();
}
