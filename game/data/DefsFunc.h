#pragma once

#include "engine/content/Asset.h"
#include "game/data/RewardInfo.h"

namespace engine {
struct Sprite;
}

/// Rules that many features share.
class DefsFunc {
public:
    /// Whether a version like "1.2.10" is newer than this game. No other text is.
    static bool VersionCheck(const std::string& compareVerision);

    /// None for money that has no icon of its own.
    static engine::Asset<engine::Sprite> GetMoneyIcon(DefsValue::E_MoneyType type);

    static DefsValue::RewardInfo CreateRewardInfo(DefsValue::E_RewardType type, int id, int count) {
        return {.RewardType = type, .RewardCount = count, .RewardId = id};
    }
};
