/*
 * Declares the panel that mirrors the sell basket, listening for its messages only while enabled.
 */
#pragma once

#include "game/framework/MessageListeners.h"
#include "game/framework/localization/LocalFont.h"

namespace Message {
struct AccessoryAddSell;
}

/// Shows the basket of accessories to be sold, and sells it.
class InventorySellUI : public Component {
public:
    FIELDS(InventorySellUI, _originSlot, _hintTxt, _objSellButton, _sellPrice)
    OPERATIONS(InventorySellUI, ClickSellAccItem)

    void ClickSellAccItem();

private:
    void onEnable() override;
    void onDisable() override { _messages.StopListening(); }
    void Refresh();
    void OnAdd(const Message::AccessoryAddSell& added);

    // The slots lie under the parent of _originSlot; the hint and the sell button take turns,
    // depending on whether the basket is empty.
    Ref<Object> _originSlot, _hintTxt, _objSellButton;
    Ref<LocalFont> _sellPrice;
    MessageListeners _messages;
};
