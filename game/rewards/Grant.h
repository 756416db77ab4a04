#pragma once

#include "game/Engine.h"
#include "game/data/RewardInfo.h"
#include "game/state/records/ItemRecords.h"

/// Where a reward comes from.
struct RewardOrigin {
    E_GetItemRoute route = E_GetItemRoute::None; ///< None stays out of the item log
    std::vector<DataObject::LogUseItemData> paid;
    std::string seqKey = "0"; ///< ties lines of the log together
    Ref<Object> from;         ///< the element of a screen at which money takes off; none is the middle
    bool flies = true;        ///< else the counters have it at once
};

/// The player has it when this returns. Throws for a kind that only its own feature can give, such as one that has yet
/// to be drawn.
void grant(const DefsValue::RewardInfo& reward, const RewardOrigin& origin);
void grant(const std::vector<DefsValue::RewardInfo>& rewards, const RewardOrigin& origin);
