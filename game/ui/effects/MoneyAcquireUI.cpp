/*
 * Answers two messages, each by taking an object from a pool and pointing its WorldPositionFollow
 * at the position in the message. The copies in both pools therefore need that component beside
 * their slot.
 */
#include "game/ui/effects/MoneyAcquireUI.h"

#include "game/framework/messages/MoneyMessages.h"
#include "game/framework/messages/TravelMessages.h"
#include "game/ui/effects/MoneyAcquireTextSlot.h"
#include "game/ui/effects/WorldPositionFollow.h"

COMPONENT(MoneyAcquireUI)

void MoneyAcquireUI::onCreate() {
    _messages.Listen(eMESSAGE_CODE::MoneyAcquireEffect, this, &MoneyAcquireUI::OnMoneyAcquireEffect);
    _messages.Listen(eMESSAGE_CODE::TravelAreaLevelUpEffectToWorld, this,
                     &MoneyAcquireUI::OnTravelAreaLevelUpEffectToWorld);
}

void MoneyAcquireUI::OnMoneyAcquireEffect(const IMessage& message) {
    const auto& earned = message.as<Message::MoneyAcquireEffect>();
    auto& amount = _amountPool->GetObject<MoneyAcquireTextSlot>();
    amount.Init(earned.moneyType, earned.value, earned.color);
    // This only stores the target; the slot moves there at its next tick or late frame.
    amount.get<WorldPositionFollow>()->SetTargetPosition(earned.vPosition);
}

void MoneyAcquireUI::OnTravelAreaLevelUpEffectToWorld(const IMessage& message) {
    _levelUpObjectPool->GetObject<EffectSlot>().get<WorldPositionFollow>()->SetTargetPosition(
        message.as<Message::TravelAreaLevelUpEffectToWorld>().Position);
}
