#pragma once

#include "engine/math/BigInteger.h"

/// What the camp has earned while the player was away.
class MoneyTimeReward_Offline {
public:
    /// Adds the time since the player was last seen to that which is not paid for yet.
    void CheckOfflineReward();
    /// Whether there was something to open.
    bool OpenUI() { return false; } // unbuilt
    /// Seconds until nothing more is earned.
    int RemainMaxOfflineTime() const { return 0; } // unbuilt
    /// What is earned by then.
    engine::BigInteger GetGoldRewardTotal() const { return 0; } // unbuilt
};
