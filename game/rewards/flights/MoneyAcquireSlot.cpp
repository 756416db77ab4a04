/*
 * Sets icon, amount and colour anew at each Init and only then plays, so nothing of an earlier use
 * is seen.
 */
#include "game/rewards/flights/MoneyAcquireSlot.h"

#include "game/data/rules/Icons.h"
#include "game/framework/localization/Phrase.h"

COMPONENT(MoneyAcquireSlot)

void MoneyAcquireSlot::Init(DefsValue::E_MoneyType moneyType, const BigInteger& value, Vec3 position, Color color) {
    _icon->setSprite(DefsFunc::GetMoneyIcon(moneyType));
    _value->setText(Phrase::amount(value).text());
    _value->setColor(color);
    Play(position);
}
