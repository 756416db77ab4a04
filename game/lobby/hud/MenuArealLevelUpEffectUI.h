/*
 * Gives the routine that answers level-up messages with an effect from its pool, and the slot type
 * that pool is asked for.
 */
#pragma once

#include "game/framework/MessageListeners.h"
#include "game/framework/loop/GameRoutine.h"
#include "game/ui/effects/EffectSlot.h"

class UIObjectPool;
namespace Message {
struct TravelAreaLevelUpEffect;
}

// Adds nothing to EffectSlot but a type of its own, by which GetObject picks it.
class MenuArealLevelUpEffectSlot : public EffectSlot {
public:
    FIELDS(MenuArealLevelUpEffectSlot)
};

/// Sparkles on the button with which a level was bought.
class MenuArealLevelUpEffectUI : public GameRoutine<> {
public:
    FIELDS(MenuArealLevelUpEffectUI, _objectPool)

    void Execute(float dt) override;

private:
    void onEnable() override;
    void onDisable() override;
    void _OnLevelUp(const Message::TravelAreaLevelUpEffect& message);

    Ref<UIObjectPool> _objectPool;
    MessageListeners _messages;
};
