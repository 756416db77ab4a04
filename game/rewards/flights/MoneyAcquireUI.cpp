/*
 * Turns two kinds of messages into effects over the world, each taken from a pool of its own. The
 * messages are listened to from onStart on, and the game loop's Execute passes the time on to both
 * pools.
 */
#include "game/rewards/flights/MoneyAcquireUI.h"

#include "game/rewards/flights/MoneyAcquireSlot.h"
#include "game/ui/UIManager.h"

COMPONENT(MoneyAcquireUI)

void MoneyAcquireUI::onStart() {
    _JoinGameLoop();
    _messages.Listen(this, &MoneyAcquireUI::OnMoneyAcquireEffect);
    _messages.Listen(this, &MoneyAcquireUI::OnTravelAreaLevelUpEffectToWorld);
}

void MoneyAcquireUI::Execute(float fElapsed) {
    _objectPool->Execute(fElapsed);
    _levelUpObjectPool->Execute(fElapsed);
}

/// Where the player can't see what there is, nobody wants to know what there is more.
void MoneyAcquireUI::OnMoneyAcquireEffect(const Message::MoneyAcquireEffect& earned) {
    // What is earned while the wanted lobby has no top bar is dropped, not kept for later;
    // level-ups are shown regardless.
    if (UIManager::Instance().lobby.Wanted().topBar == false) return;
    _objectPool->GetObject<MoneyAcquireSlot>(_container)
        .Init(earned.moneyType, earned.value, earned.vPosition, earned.color);
}

void MoneyAcquireUI::OnTravelAreaLevelUpEffectToWorld(const Message::TravelAreaLevelUpEffectToWorld& effect) {
    Vec3 position = effect.Position;
    _levelUpObjectPool->GetObject<TravelLevelUpEffectSlot>(_container).Play(position);
}
