#include "game/rewards/flights/MoneyAcquireSlot.h"

#include "game/data/rules/Icons.h"
#include "game/framework/NumericalFormatter.h"

COMPONENT(MoneyAcquireSlot)

void MoneyAcquireSlot::Init(DefsValue::E_MoneyType moneyType, const BigInteger& value, Vec3 position, Color color) {
    _icon->setSprite(DefsFunc::GetMoneyIcon(moneyType));
    _value->setText(Pebblestone::NumericalFormatter::Format(value));
    _value->setColor(color);
    Play(position);
}
