/*
 * Shows what the next level of a line costs, buys it through the screen, and can be pressed only
 * while the event money covers the price.
 */
#include "game/events/factory/EventFactorySlot_UpgradeButton.h"

#include "game/events/factory/EventBaseFactoryUI.h"

COMPONENT(EventFactorySlot_UpgradeButton)

void EventFactorySlot_UpgradeButton::Show(EventBaseFactoryUI& ui, int slotIdx) {
    _ui = &ui;
    _slotIdx = slotIdx;
    GetButtonEvent().set({this, [this] { _ui->DoSlotLevelUp(_slotIdx); }});
    CheckUpgrade();
}

void EventFactorySlot_UpgradeButton::CheckUpgrade() {
    // Before Show there is no line whose price could be asked.
    if (!_ui) return;
    BigInteger price = _ui->GetSlotUpgradeNeedPoint(_slotIdx);
    // Having exactly the price is enough.
    bool canPay = price <= _ui->EventMoney();
    needPriceTxt->showPlain("{0}", price);
    backPanel->setStyle(canPay ? "button" : "button-off");
    needPriceTxt->font()->setStyle(canPay ? "price" : "button-off");
    SetInteractive(canPay);
}
