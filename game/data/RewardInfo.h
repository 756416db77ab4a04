#pragma once

#include "engine/math/BigInteger.h"
#include "game/data/Enumerations.h"

namespace DefsValue {

/// A reward on its way to the player.
struct RewardInfo {
    E_RewardType RewardType = E_RewardType::None;
    int RewardCount = 0;                                ///< 0: the amount is in biRewardCount
    engine::BigInteger biRewardCount;                   ///< of gold and hearts reckoned from production
    int RewardId = 0;                                   ///< of the item, recipe, music or traveler
    E_RewardType BeforeRewardType = E_RewardType::None; ///< what it was before it was converted
    int BeforeRewardId = 0;

    engine::BigInteger amount() const { return RewardCount != 0 ? engine::BigInteger(RewardCount) : biRewardCount; }
};

} // namespace DefsValue
