/*
 * Switches between the ad mark and the tickets by the number of skip tickets, when enabled and at
 * each inventory update.
 */
#include "game/rewards/screens/AdSkilItemAmount.h"

#include "game/data/definitions/ConstantValue.h"
#include "game/items/InventoryController.h"

COMPONENT(AdSkilItemAmount)

void AdSkilItemAmount::onEnable() {
    _messages.Listen(eMESSAGE_CODE::InventoryUpdate, this, &AdSkilItemAmount::refresh);
    refresh();
}

void AdSkilItemAmount::refresh() {
    auto inventory = InventoryController::Instance();
    int count = inventory ? inventory->GetItemCount(DefsValue::ConstantValue::AD_SKIP_TICKET_ID) : 0;
    adMark->setShown(count == 0);
    tickets->setShown(count > 0);
    ticketTxt->showPlain("{0}", count);
    // A button with a watch text says it all there, so the plain number is hidden: 3 tickets read
    // "3/1", none the words for an ad.
    if (!watchTxt) return;
    ticketTxt->object().hide();
    count > 0 ? watchTxt->showPlain("{0}/{1}", count, 1) : watchTxt->show("local_veiw_ad");
}
