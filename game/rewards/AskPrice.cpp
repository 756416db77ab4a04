/*
 * Puts the amount on the confirm button of a Money popup; a price that takes no money becomes a
 * plain question labelled local_free.
 */
#include "game/rewards/AskPrice.h"

#include "game/ui/params/CommonParams.h"

Answer<bool> ask(const Phrase& title, const Phrase& text, const Price& price) {
    if (!price.takesMoney()) return ask(title, text, "local_free");
    return ask({.titleStr = title,
                .descStr = text,
                .buttonType = CommonPopupButtonType::TwoButtonType1,
                .confirmStr = Phrase::count(price.amount),
                .commonPopupType = CommonPopupType::Money,
                .moneyType = price.moneyType});
}
