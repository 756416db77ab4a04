/*
 * Puts a price on the button and keeps it true while the player's stock changes. show() lays out
 * icons and texts, replaces the listeners with those for the money and the item of this price, and
 * ends in refresh(), which the listeners and onEnable() call again. refresh() asks canPay() and
 * hands the answer to light(), which alone changes the style. The other two show methods begin
 * with show() and then overwrite parts of it.
 */
#include "game/rewards/screens/PayButton.h"

#include "engine/ui/Panel.h"
#include "game/data/rules/Icons.h"
#include "game/items/InventoryController.h"

COMPONENT(PayButton)

using DefsValue::E_MoneyType;

static eMESSAGE_CODE newsOf(E_MoneyType moneyType) {
    switch (moneyType) {
    case E_MoneyType::Heart: return eMESSAGE_CODE::ChangeHeart;
    case E_MoneyType::Ruby: return eMESSAGE_CODE::ChangeRuby;
    case E_MoneyType::Ticket: return eMESSAGE_CODE::ChangeTicket;
    case E_MoneyType::Dia: return eMESSAGE_CODE::ChangeDia;
    case E_MoneyType::RainbowCoin: return eMESSAGE_CODE::ChangeRainbowCoin;
    case E_MoneyType::Token: return eMESSAGE_CODE::UpdateToken;
    // Gold comes here, and so does any kind without a case of its own, Free included.
    default: return eMESSAGE_CODE::ChangeGold;
    }
}

static Phrase amountOn(const Price& price) {
    switch (price.moneyType) {
    case E_MoneyType::Free: return "local_pay_free";
    case E_MoneyType::Gold:
    case E_MoneyType::Heart:
    case E_MoneyType::Token: return Phrase::plain("{0}", price.amount);
    default: return Phrase::count(price.amount);
    }
}

void PayButton::show(const Price& price) {
    _price = price;
    _setUsable(true);
    moneyIcon->object().setShown(price.takesMoney());
    // A price of neither money nor items still needs its words.
    amountTxt->object().setShown(price.takesMoney() || !price.takesItems());
    amountTxt->showPhrase(amountOn(price));
    itemIcon->object().setShown(price.takesItems());
    itemTxt->object().setShown(price.takesItems());
    // Must come before the new listeners, or a button that is shown again would still answer to
    // the money of its last price.
    _messages.StopListening();
    if (price.takesMoney()) {
        moneyIcon->setSprite(DefsFunc::GetMoneyIcon(price.moneyType));
        _messages.Listen(newsOf(price.moneyType), this, &PayButton::refresh);
    }
    if (price.takesItems()) {
        itemIcon->setSprite(DefsFunc::GetRewardIcon(DefsValue::E_RewardType::Item, price.itemId));
        _messages.Listen(eMESSAGE_CODE::InventoryUpdate, this, &PayButton::refresh);
    }
    refresh();
}

void PayButton::_setUsable(bool isUsable) {
    if (Ref<Button> button = get<Button>()) button->setInteractable(isUsable);
}

void PayButton::showTries(int left) {
    show({});
    amountTxt->object().hide();
    itemIcon->object().show();
    itemIcon->setSprite(Asset<Sprite>::find("lobby/menu_games"));
    itemTxt->object().show();
    itemTxt->showPlain("{0}/{1}", left, 1);
}

void PayButton::showClosed(const Phrase& why) {
    show({});
    // Without a price refresh() returns early, so enabling the button later can't light it again.
    _price.reset();
    _setUsable(false);
    amountTxt->showPhrase(why);
    light(false);
}

void PayButton::refresh() {
    if (!_price || !object().active()) return;
    if (_price->takesItems())
        itemTxt->showPlain("{0}/{1}", InventoryController::Instance()->GetItemCount(_price->itemId), _price->itemCount);
    light(canPay(*_price));
}

void PayButton::light(bool isLit) {
    _isLit = isLit;
    const bool takesRubies = takes(E_MoneyType::Ruby) || takes(E_MoneyType::Dia);
    const std::string look = !isLit ? "button-off" : takesRubies ? "button-ruby" : style;
    // The old style tells which texts follow: from "button-ruby" to "button-off", a text in
    // "big-button-ruby" becomes "big-button-off", and one in another style stays.
    const std::string before = get<Panel>()->style();
    if (before == look) return;
    get<Panel>()->setStyle(look);
    for (const Ref<Text>& text : object().findAll<Text>())
        for (const char* size : {"", "big-"})
            if (text->style() == size + before) text->setStyle(size + look);
}
