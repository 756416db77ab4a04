#pragma once

#include "engine/math/BigInteger.h"
#include "game/economy/MoneyTimeReward.h"
#include "game/framework/MessageListeners.h"

/// Gold that a whale brings every now and then.
class MoneyTimeReward_GiftGold : public MoneyTimeReward {
public:
    void Init();
    void Remove() { _messages.StopListening(); }
    void Execute();

    bool IsRewardAble() const; ///< it waits, and the server is there
    int RemainCoolTime() const;
    bool OpenUI() override;
    void Reckon(); ///< what it holds, by what the player has now
    void UpdateQuickButton() override;
    /// Brings the small whale, with the icon over it that leads to the gift.
    void SendAddWorldIconSlot();

    const BigInteger& GiftGold() const { return _giftGold; } ///< on offer since the popup opened
    /// Pays the share of that which the player has chosen, once. Whether it did.
    bool GetGiftGold(const BigInteger& amount);

    BigInteger GetGoldValue(int nSec) const;        ///< that many seconds of production, with the gift's bonuses
    BigInteger GetGoldValueBySkill(int nSec) const; ///< without them

private:
    void UpdateChangeState(E_RewardState preState, E_RewardState curState) override;
    void _CheckGiftGold();
    void _OnQuestRewardComplete();

    BigInteger _giftGold;
    MessageListeners _messages;
};
