#pragma once

#include "game/data/RewardInfo.h"

#include <string>

/// Rules that many features share.
class DefsFunc {
public:
    /// Whether a version like "1.2.10" is newer than this game. No other text is.
    static bool VersionCheck(const std::string& compareVerision);

    static DefsValue::RewardInfo CreateRewardInfo(DefsValue::E_RewardType type, int id, int count) {
        return {.RewardType = type, .RewardCount = count, .RewardId = id};
    }
};
