#pragma once

#include "game/framework/messages/MoneyMessages.h"
#include "game/ui/effects/EffectLayer.h"
#include "game/ui/effects/UIObjectPool.h"

/// Money that was won flies to its counter, above all screens; to the middle of this layer where it has none. It is a
/// part of the top bar: `money-flights` of the kit.
class MoneyAcquireIconEffectUI : public EffectLayer {
public:
    FIELDS(MoneyAcquireIconEffectUI, _objectPool, _objectTextPool, _goldTrans, _heartTrans, _rubyTrans, _ticketTrans,
           _diaTrans)

    void Init();
    void Execute(float fElapsed) override;

    /// Their sum is the value. There are fewer than asked for when there is not one for each.
    static std::vector<BigInteger> SharesOf(const BigInteger& value, int effectCount);

private:
    void OnMoneyAcquireIconEffect(const Message::MoneyAcquireIconEffect& effect);
    Ref<Object> _TargetOf(DefsValue::E_MoneyType moneyType) const;
    /// For an amount: there, or below those that have just come up there, as several kinds may be won at once.
    Vec3 _FreePlace(Vec3 pixel) const;

    Ref<UIObjectPool> _objectPool, _objectTextPool;
    OptionalRef<Object> _goldTrans, _heartTrans, _rubyTrans, _ticketTrans, _diaTrans;
};
