#pragma once

#include "game/framework/MessageListeners.h"
#include "game/framework/messages/MoneyMessages.h"
#include "game/ui/effects/UIObjectPool.h"

/// Money that was won flies to its counter, wherever a MoneyDisplay of its kind is seen.
class MoneyAcquireIconEffectUI : public Component {
public:
    FIELDS(MoneyAcquireIconEffectUI, _objectPool, _objectTextPool)

    /// Their sum is the value. There are fewer than asked for when there is not one for each.
    static std::vector<BigInteger> SharesOf(const BigInteger& value, int effectCount);

protected:
    void onCreate() override;

private:
    void OnMoneyAcquireIconEffect(const IMessage& message);
    void OnMoneyAcquireTextEffect(const IMessage& message);
    Vec3 _TargetOf(DefsValue::E_MoneyType moneyType) const;

    Ref<UIObjectPool> _objectPool, _objectTextPool;
    MessageListeners _messages;
};
