#pragma once

#include "game/ui/effects/EffectLayer.h"
#include "game/ui/effects/UIObjectPool.h"

/// Shows over the world what it has just earned, and what has reached another level: `world-earnings` of the kit.
class MoneyAcquireUI : public EffectLayer {
public:
    FIELDS(MoneyAcquireUI, _container, _objectPool, _levelUpObjectPool)

    void Execute(float fElapsed) override;

protected:
    void onStart() override;

private:
    void OnMoneyAcquireEffect(const IMessage& message);
    void OnTravelAreaLevelUpEffectToWorld(const IMessage& message);

    OptionalRef<Object> _container; ///< without one each stands below its pool
    Ref<UIObjectPool> _objectPool, _levelUpObjectPool;
};
