#include "game/lobby/TopUI.h"

#include "game/rewards/flights/MoneyAcquireIconEffectUI.h"

COMPONENT(TopUI)

void TopUI::Init() { moneyAcquireIconEffectUi->Init(); }
