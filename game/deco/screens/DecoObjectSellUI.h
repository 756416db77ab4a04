#pragma once

#include "game/Engine.h"
#include "game/framework/MessageListeners.h"

class LocalFont;
namespace engine {
class Button;
}
namespace Message {
struct DecoAddSell;
}

/// The basket below the list while the player sells. A tap on something in it takes one out again.
class DecoObjectSellUI : public Component {
public:
    FIELDS(DecoObjectSellUI, _originSlot, _sellPrice, sellBtn, hintTxt)
    OPERATIONS(DecoObjectSellUI, OnClickSellDecoItem)

    void OnClickSellDecoItem();

private:
    void onEnable() override;
    void onDisable() override { _messages.StopListening(); }
    void _Refresh();
    void _OnAdd(const Message::DecoAddSell& added);

    Ref<Object> _originSlot, hintTxt;
    Ref<LocalFont> _sellPrice;
    Ref<Button> sellBtn;
    MessageListeners _messages;
};
