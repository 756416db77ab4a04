#include "game/rewards/flights/MoneyAcquireUI.h"

#include "game/framework/messages/MoneyMessages.h"
#include "game/framework/messages/TravelMessages.h"
#include "game/rewards/flights/MoneyAcquireSlot.h"

COMPONENT(MoneyAcquireUI)

void MoneyAcquireUI::onStart() {
    _JoinGameLoop();
    _messages.Listen(eMESSAGE_CODE::MoneyAcquireEffect, this, &MoneyAcquireUI::OnMoneyAcquireEffect);
    _messages.Listen(eMESSAGE_CODE::TravelAreaLevelUpEffectToWorld, this,
                     &MoneyAcquireUI::OnTravelAreaLevelUpEffectToWorld);
}

void MoneyAcquireUI::Execute(float fElapsed) {
    _objectPool->Execute(fElapsed);
    _levelUpObjectPool->Execute(fElapsed);
}

void MoneyAcquireUI::OnMoneyAcquireEffect(const IMessage& message) {
    const auto& earned = message.as<Message::MoneyAcquireEffect>();
    _objectPool->GetObject<MoneyAcquireSlot>(_container)
        .Init(earned.moneyType, earned.value, earned.vPosition, earned.color);
}

void MoneyAcquireUI::OnTravelAreaLevelUpEffectToWorld(const IMessage& message) {
    Vec3 position = message.as<Message::TravelAreaLevelUpEffectToWorld>().Position;
    _levelUpObjectPool->GetObject<TravelLevelUpEffectSlot>(_container).Play(position);
}
