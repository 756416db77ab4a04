#pragma once

#include "game/data/RewardInfo.h"
#include "game/data/tables/Rows.h"

#include <optional>

/// What the tokens of a season buy.
namespace TokenShop {

using Offer = CSVData::EventTokenShopRewardData;

/// In their order, those that are sold out last.
CSVData::Rows<Offer> offersOf(int eventId);
DefsValue::RewardInfo rewardOf(const Offer& offer);
int tradesLeft(const Offer& offer);
bool isUnlocked(const Offer& offer);
bool canTrade(const Offer& offer);
/// What came, which may be rubies or gold in its place. None when it can't be traded.
[[nodiscard]] std::optional<DefsValue::RewardInfo> trade(const Offer& offer);

/// How many missions have given their reward. With `missionId` only that one counts.
int missionsDone(int eventId, int missionId = 0);

} // namespace TokenShop
