/*
 * Draws the basket of the DecoObjectController as tiles, with the total price and the sell button.
 * It keeps no copy of the basket: taps only call the controller, and the messages listened to
 * while enabled lead to a full redraw.
 */
#include "game/deco/screens/DecoObjectSellUI.h"

#include "engine/ui/Button.h"
#include "engine/ui/ScrollView.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/DecoObjectData.h"
#include "game/deco/DecoObjectController.h"
#include "game/deco/screens/DecoTile.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/messages/DecoObjectMessages.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(DecoObjectSellUI)

void DecoObjectSellUI::onEnable() {
    _messages.Listen(this, &DecoObjectSellUI::_OnAdd);
    for (auto code : {eMESSAGE_CODE::DecoRemoveSell, eMESSAGE_CODE::DecoSellComplete})
        _messages.Listen(code, this, &DecoObjectSellUI::_Refresh);
    _Refresh();
}

void DecoObjectSellUI::_Refresh() {
    DecoObjectController& decorations = *DecoObjectController::Instance();
    const auto& basket = decorations.SellBasket();
    // Slot and basket entry share the same index, which _OnAdd relies on to find a tile. Each tap
    // gets its own copy of the id, so it doesn't depend on the entry's place later.
    showSlots(*_originSlot, int(basket.size()), [&](Object& tile, int index) {
        const int id = basket[size_t(index)].first;
        tile.get<DecoTile>()->show(*CSVDataManager::Instance().GetDecoObjectData(id),
                                   {.count = "×" + std::to_string(basket[size_t(index)].second)},
                                   {&decorations, [&decorations, id] { decorations.RemoveSellItem(id); }});
    });
    // An empty basket shows the hint and disables the button, and it doesn't pulse.
    hintTxt->setShown(basket.empty());
    sellBtn->setInteractable(!basket.empty());
    _sellPrice->showPlain("{0}", decorations.GetSellPrice());
    if (!basket.empty()) play(object(), "Pulse");
}

void DecoObjectSellUI::_OnAdd(const Message::DecoAddSell& added) {
    // The redraw comes first, so that a newly added entry has its tile. The id must already be in
    // the basket: as its third entry it gives place 2, the third child.
    _Refresh();
    const auto& basket = DecoObjectController::Instance()->SellBasket();
    const auto place = std::ranges::find(basket, added.DecoId, &std::pair<int, int>::first) - basket.begin();
    object().find<ScrollView>()->bringIn(*_originSlot->parent()->children()[size_t(place)]);
}

void DecoObjectSellUI::OnClickSellDecoItem() { DecoObjectController::Instance()->SellDecoItem(); }
