/*
 * Writes the area's total gold into the label at each update.
 */
#include "game/scenery/screens/TravelStatusUI_TextSlot.h"

#include "game/economy/TravelElement.h"

COMPONENT(TravelStatusUI_TextSlot)

void TravelStatusUI_TextSlot::_OnUpdateInfo() { _tfValue->showPlain("{0}", _travelElement->GetTotalGold()); }
