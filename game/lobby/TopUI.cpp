#include "game/lobby/TopUI.h"

#include "game/ui/effects/MoneyAcquireIconEffectUI.h"

COMPONENT(TopUI)

void TopUI::Init() { moneyAcquireIconEffectUi->Init(); }
