#pragma once

#include "game/data/RewardInfo.h"

namespace DefsValue {

/// One reward of an event, as its result screens show it.
struct EventRewardInfo {
    int dataId = 0; ///< row of the reward table that produced it; -1: none
    Event_Reward_Type rewardType{};
    int rewardId = 0, rewardAmount = 0;
    Event_Reward_Type beforeChangeType{}; ///< what it was before it was converted
    int beforeChangeId = 0;
    bool isReal = false; ///< given, and not only shown
    int grade = 0;       ///< of the pool it came from
    RewardInfo instead;  ///< what came in its place, such as gold for a decoration without room
};

/// An entry of a list of items.
struct ItemListSlotInfo {
    int rewardId = 0;
    Event_Reward_Type rewardType{};
};

} // namespace DefsValue
