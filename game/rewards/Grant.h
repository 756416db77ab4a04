#pragma once

#include "game/Engine.h"
#include "game/data/RewardInfo.h"
#include "game/state/records/ItemRecords.h"

/// Where a reward comes from.
struct RewardOrigin {
    E_GetItemRoute route = E_GetItemRoute::None; ///< None stays out of the item log
    std::vector<DataObject::LogUseItemData> paid;
    std::string seqKey = "0"; ///< ties lines of the log together
    Ref<Object> from;         ///< the element of a screen at which money takes off; none is what the player taps
    bool flies = true;        ///< else the counters have it at once
    bool isSecret = false;    ///< the counters learn of money when tellOf() lets it fly there
};

/// What the player gets for it now: rubies for what would be of no use, such as a tune that is there already.
DefsValue::RewardInfo worthOf(const DefsValue::RewardInfo& reward);
/// The player has it when this returns. Answers what came: the reward, or rubies, gold or cloth in its place. Throws
/// for a kind that only its own feature can give, such as one that has yet to be drawn.
DefsValue::RewardInfo grant(const DefsValue::RewardInfo& reward, const RewardOrigin& origin);
void grant(const std::vector<DefsValue::RewardInfo>& rewards, const RewardOrigin& origin);
/// The player sees now what was granted in secret. Other things than money don't fly.
void tellOf(const DefsValue::RewardInfo& reward, Ref<Object> from);
