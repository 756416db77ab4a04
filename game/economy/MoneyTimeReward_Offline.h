#pragma once

#include "engine/math/BigInteger.h"
#include "game/economy/MoneyTimeReward.h"

#include <optional>

/// What the camp has earned while the player was away. Absences add up until they are paid; only the payment has a cap.
class MoneyTimeReward_Offline : public MoneyTimeReward {
public:
    void Init() { CheckOfflineReward(); }
    void Execute();
    /// Adds the time since the player was last seen to that which is not paid for yet.
    void CheckOfflineReward();

    bool OpenUI() override;
    /// Pays what the popup has shown, once; after an ad twice as much.
    void GetOfflineReward(bool bViewAds);
    bool IsOffered() const { return _offeredTime > 0; } ///< and not paid yet

    const BigInteger& GetGoldRewardValue() const { return _goldRewardValue; }
    const BigInteger& GetHeartRewardValue() const { return _heartRewardValue; }
    int MaxOfflineTime() const;            ///< seconds that earn something
    int CurrentOfflineTime() const;        ///< of those
    int RemainMaxOfflineTime() const;      ///< until nothing more is earned
    BigInteger GetGoldRewardTotal() const; ///< by then

private:
    BigInteger _goldRewardValue, _heartRewardValue;
    int _offeredTime = 0; ///< of which those are the wage
    /// The start of an absence that could not be counted yet. Saves stamp the time as soon as the server tells it.
    std::optional<double> _uncountedSince;
};
