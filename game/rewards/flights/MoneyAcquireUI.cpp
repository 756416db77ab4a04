#include "game/rewards/flights/MoneyAcquireUI.h"

#include "game/rewards/flights/MoneyAcquireSlot.h"

COMPONENT(MoneyAcquireUI)

static Holders gainHiders;

Hold MoneyAcquireUI::HideGains() { return gainHiders.take(); }

void MoneyAcquireUI::onStart() {
    _JoinGameLoop();
    _messages.Listen(this, &MoneyAcquireUI::OnMoneyAcquireEffect);
    _messages.Listen(this, &MoneyAcquireUI::OnTravelAreaLevelUpEffectToWorld);
}

void MoneyAcquireUI::Execute(float fElapsed) {
    _objectPool->Execute(fElapsed);
    _levelUpObjectPool->Execute(fElapsed);
}

void MoneyAcquireUI::OnMoneyAcquireEffect(const Message::MoneyAcquireEffect& earned) {
    if (gainHiders.any()) return;
    _objectPool->GetObject<MoneyAcquireSlot>(_container)
        .Init(earned.moneyType, earned.value, earned.vPosition, earned.color);
}

void MoneyAcquireUI::OnTravelAreaLevelUpEffectToWorld(const Message::TravelAreaLevelUpEffectToWorld& effect) {
    Vec3 position = effect.Position;
    _levelUpObjectPool->GetObject<TravelLevelUpEffectSlot>(_container).Play(position);
}
