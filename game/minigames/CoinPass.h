#pragma once

#include "game/data/RewardInfo.h"
#include "game/data/tables/MiniGamePassRewardData.h"

/// The coins of a period open one reward after the other. They are counted, never spent.
namespace CoinPass {

using Step = CSVData::MiniGamePassRewardData;

int total();
/// Begins a period when there is none or its time is up, and says whether it did. What the last one had opened is gone.
bool renew();

DefsValue::RewardInfo rewardOf(const Step& step);
bool isClaimed(const Step& step);
bool canClaim(const Step& step);
int reachedCount(); ///< of steps, claimed or not
/// False when nothing was given; the step then stays as it is.
bool claim(const Step& step);
void showAlarm();

} // namespace CoinPass
