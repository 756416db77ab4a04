/*
 * Draws the sell basket and redraws it whenever something is added, removed or sold. The basket
 * belongs to the accessory handler and no copy is kept here, so Refresh takes slots, price, hint
 * and button from it each time. Taps go straight back to the basket.
 */
#include "game/items/screens/InventorySellUI.h"

#include "engine/ui/ScrollView.h"
#include "game/framework/messages/ItemMessages.h"
#include "game/items/InventoryController.h"
#include "game/items/screens/InventorySellSlot.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(InventorySellUI)

static AccessorySellBasket& sellBasket() { return InventoryController::Instance()->AccessoryHandler(); }

void InventorySellUI::onEnable() {
    _messages.Listen(this, &InventorySellUI::OnAdd);
    for (auto code : {eMESSAGE_CODE::AccessoryRemoveSell, eMESSAGE_CODE::AccessorySellComplete})
        _messages.Listen(code, this, &InventorySellUI::Refresh);
    Refresh();
    play(object(), "Open");
}

void InventorySellUI::Refresh() {
    std::vector<int> picked = sellBasket().SellIds();
    showSlots(*_originSlot, int(picked.size()), [&](Object& slot, int index) {
        const AccessoryElement& accessory = *InventoryController::Instance()->GetAccessoryItem(picked[size_t(index)]);
        slot.get<InventorySellSlot>()->SetData(accessory.Id(), accessory.GetIcon(),
                                               sellBasket().GetSellCount(accessory.Id()), accessory.IsOnlyItem(),
                                               [](int id) { sellBasket().RemoveSellItem(id); });
    });
    _hintTxt->setShown(picked.empty());
    _objSellButton->setShown(!picked.empty());
    _sellPrice->showPlain("{0}", sellBasket().SellPrice());
    if (!picked.empty()) play(object(), "UpdatePrice");
}

void InventorySellUI::OnAdd(const Message::AccessoryAddSell& added) {
    // The slots are rebuilt first, so that the added accessory already has one to scroll to.
    Refresh();
    const std::vector<int> picked = sellBasket().SellIds();
    // Slots are filled in the order of SellIds, so the position there serves as child index: 7 in
    // {4, 7, 9} gives child 1.
    const auto place = std::ranges::find(picked, added.AccId) - picked.begin();
    object().find<ScrollView>()->bringIn(*_originSlot->parent()->children()[size_t(place)]);
}

void InventorySellUI::ClickSellAccItem() { sellBasket().SellAccItem(); }
