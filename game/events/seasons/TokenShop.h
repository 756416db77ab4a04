#pragma once

#include "game/data/RewardInfo.h"
#include "game/data/tables/Rows.h"

/// What the tokens of a season buy.
namespace TokenShop {

using Offer = CSVData::EventTokenShopRewardData;

/// In their order, those that are sold out last.
CSVData::Rows<Offer> offersOf(int eventId);
DefsValue::RewardInfo rewardOf(const Offer& offer);
int tradesLeft(const Offer& offer);
bool isUnlocked(const Offer& offer);
bool canTrade(const Offer& offer);
[[nodiscard]] bool trade(const Offer& offer);

/// How many missions have given their reward. With `missionId` only that one counts.
int missionsDone(int eventId, int missionId = 0);

} // namespace TokenShop
