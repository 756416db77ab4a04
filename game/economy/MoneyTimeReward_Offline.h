#pragma once

/// What the camp has earned while the player was away.
class MoneyTimeReward_Offline {
public:
    /// Whether there was something to open.
    bool OpenUI() { return false; }
};
