#pragma once

#include "game/framework/MessageListeners.h"
#include "game/ui/effects/UIObjectPool.h"

/// Shows over the world what it has just earned, and what has reached another level.
class MoneyAcquireUI : public Component {
public:
    FIELDS(MoneyAcquireUI, _amountPool, _levelUpObjectPool)

protected:
    void onCreate() override;

private:
    void OnMoneyAcquireEffect(const IMessage& message);
    void OnTravelAreaLevelUpEffectToWorld(const IMessage& message);

    Ref<UIObjectPool> _amountPool, _levelUpObjectPool;
    MessageListeners _messages;
};
