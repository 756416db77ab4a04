#pragma once

#include "game/framework/messages/MoneyMessages.h"
#include "game/framework/messages/TravelMessages.h"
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
    void OnMoneyAcquireEffect(const Message::MoneyAcquireEffect& earned);
    void OnTravelAreaLevelUpEffectToWorld(const Message::TravelAreaLevelUpEffectToWorld& effect);

    OptionalRef<Object> _container; ///< without one each stands below its pool
    Ref<UIObjectPool> _objectPool, _levelUpObjectPool;
};
