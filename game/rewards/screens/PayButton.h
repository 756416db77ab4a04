#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "game/framework/MessageListeners.h"
#include "game/framework/localization/LocalFont.h"
#include "game/rewards/Price.h"

/// A price on a button, plum when it is in rubies and grey while the player has too little: `pay-button` of the kit.
/// It spends nothing itself, and a tap on the grey one counts, so that the shop can be offered. Words in the style of
/// the button change with it, others keep their own.
class PayButton : public Component {
public:
    FIELDS(PayButton, moneyIcon, amountTxt, itemIcon, itemTxt, style)

    void show(const Price& price);
    /// Shows how many tries are left that cost nothing.
    void showTries(int left);
    /// Says why there is nothing to buy, and takes no taps.
    void showClosed(const Phrase& why);
    bool isLit() const { return _isLit; }
    const std::optional<Price>& price() const { return _price; }
    bool takes(DefsValue::E_MoneyType money) const { return _price && _price->moneyType == money; }

private:
    void onEnable() override { refresh(); }
    void refresh();
    void light(bool isLit);
    void _setUsable(bool isUsable);

    Ref<Image> moneyIcon, itemIcon;
    Ref<LocalFont> amountTxt, itemTxt;
    std::string style; ///< while it is lit, of a price that is not in rubies

    std::optional<Price> _price;
    bool _isLit = true;
    MessageListeners _messages;
};
