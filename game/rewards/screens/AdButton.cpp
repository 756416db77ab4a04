/*
 * Offers an ad at a count of zero and otherwise shows the skip tickets left, counted again when
 * enabled and at each inventory update.
 */
#include "game/rewards/screens/AdButton.h"

#include "game/data/definitions/ConstantValue.h"
#include "game/items/InventoryController.h"

COMPONENT(AdButton)

void AdButton::onEnable() {
    _messages.Listen(eMESSAGE_CODE::InventoryUpdate, this, &AdButton::refresh);
    refresh();
}

void AdButton::refresh() {
    auto inventory = InventoryController::Instance();
    // Without an inventory it offers the ad.
    int count = inventory ? inventory->GetItemCount(DefsValue::ConstantValue::AD_SKIP_TICKET_ID) : 0;
    adMark->setShown(count == 0);
    tickets->setShown(count > 0);
    ticketTxt->showPlain("{0}", count);
}
