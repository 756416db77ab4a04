/*
 * Flies one icon to its counter and reports the share it carries only when it lands, so that the
 * counter grows as icons come in. Init stores the share before it starts the flight, because
 * _OnArrive reads it.
 */
#include "game/rewards/flights/MoneyAcquireIconSlot.h"

#include "game/data/rules/Icons.h"
#include "game/framework/MessageSender.h"
#include "game/ui/GlobalFactor.h"

COMPONENT(MoneyAcquireIconSlot)

using DefsValue::E_MoneyType;

void MoneyAcquireIconSlot::Init(E_MoneyType moneyType, Vec3 start, Vec3 end, const BigInteger& value, int index,
                                int param) {
    _moneyType = moneyType, _value = value, _param = param;
    const GlobalFactor& factors = GlobalFactor::Instance();
    _Fly(DefsFunc::GetMoneyIcon(moneyType, param), start, end, index,
         {factors.MoneyAcquireIconTimeScale, factors.MoneyAcquireIconEaseType});
}

void MoneyAcquireIconSlot::_OnArrive() {
    MessageSender& sender = MessageSender::Instance();
    // The kind alone doesn't tell which event material it is, so that one is reported by its id.
    _moneyType == E_MoneyType::EventMaterial ? sender.MaterialBigIntChange(_param, _value)
                                             : sender.MoneyArrived(_moneyType, _value);
}
