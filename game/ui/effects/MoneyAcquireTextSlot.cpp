/*
 * Fills a label with the icon, colour and formatted amount of earned money; the plus sign is put
 * before whatever value comes.
 */
#include "game/ui/effects/MoneyAcquireTextSlot.h"

#include "game/data/rules/Icons.h"
#include "game/framework/NumericalFormatter.h"

COMPONENT(MoneyAcquireTextSlot)

void MoneyAcquireTextSlot::Init(DefsValue::E_MoneyType moneyType, const BigInteger& value, Color color, int param) {
    _icon->setSprite(DefsFunc::GetMoneyIcon(moneyType, param));
    _text->setText("+" + Pebblestone::NumericalFormatter::Format(value));
    _text->setColor(color);
}
