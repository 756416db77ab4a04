#include "game/items/OfflineBoxElement.h"

#include "engine/motion/TweenGroup.h"

COMPONENT(OfflineBoxElement)

void OfflineBoxElement::Init(bool isFull) {
    object().show();
    fullEffect->setShown(isFull);
    TweenGroup rattle(*moveBox, "Full");
    isFull ? rattle.restart() : rattle.reset();
}
