#pragma once

/// Gold that a whale brings every now and then.
class MoneyTimeReward_GiftGold {
public:
    bool IsRewardAble() const { return false; } // unbuilt
    /// Whether there was something to open.
    bool OpenUI() { return false; } // unbuilt
};
