/*
 * Plays a pooled effect at the spot each TravelAreaLevelUpEffect message names. It listens only
 * between onEnable and onDisable, while Execute passes the frame time on to the pool.
 */
#include "game/lobby/hud/MenuArealLevelUpEffectUI.h"

#include "game/framework/messages/TravelMessages.h"
#include "game/ui/effects/UIObjectPool.h"

COMPONENT(MenuArealLevelUpEffectSlot)
COMPONENT(MenuArealLevelUpEffectUI)

void MenuArealLevelUpEffectUI::onEnable() {
    GameRoutine::onEnable();
    _messages.Listen(this, &MenuArealLevelUpEffectUI::_OnLevelUp);
}

void MenuArealLevelUpEffectUI::onDisable() {
    _messages.StopListening();
    GameRoutine::onDisable();
}

void MenuArealLevelUpEffectUI::Execute(float dt) { _objectPool->Execute(dt); }

void MenuArealLevelUpEffectUI::_OnLevelUp(const Message::TravelAreaLevelUpEffect& message) {
    _objectPool->GetObject<MenuArealLevelUpEffectSlot>().Play({message.Position.x, message.Position.y, 0});
}
