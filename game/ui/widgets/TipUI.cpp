#include "game/ui/widgets/TipUI.h"

#include "engine/store/Store.h"

COMPONENT(TipUI)

void TipUI::onEnable() {
    if (settings().integer(seenKey) == 1) object().destroy();
}
