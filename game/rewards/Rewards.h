#pragma once

#include "game/data/RewardInfo.h"
#include "game/data/tables/Rows.h"

/// The rules that many features share. This is how every reward of the game reaches the player.
///
/// Money can fly to its counter. `bAfterEffectAcquire` says that it is credited when it takes off; without it the money
/// only flies, as GetRewardAcquire has credited it already.
namespace UI {
struct RandomItemData;
}

namespace DefsFunc {

using DefsValue::E_RewardType;
using DefsValue::RewardInfo;

RewardInfo CreateRewardInfo(E_RewardType rewardType, int id, int count);
RewardInfo CreateRewardInfo(E_RewardType rewardType, int id, const engine::BigInteger& count);

/// Lets one arrive, also one who is noted already as paid for. The lobby makes way. Whoever was only lent stays.
void WelcomeTraveler(int travelerId);

/// Whether it comes as money that can fly.
bool IsFlyingReward(E_RewardType rewardType);
/// Answers what came: the reward, or what the player gets in its place.
RewardInfo GetReward(const RewardInfo& reward, bool bAfterEffectAcquire);
void GetReward(E_RewardType rewardType, int id, int count, bool bAfterEffectAcquire);
void GetReward(E_RewardType rewardType, int id, const engine::BigInteger& count);
/// Credits money at once. The displays follow, unless it will fly there afterwards.
void GetRewardAcquire(const RewardInfo& reward, bool bAfterEffectAcquire);
void GetRewardList(const std::vector<RewardInfo>& rewards, bool bNotEffect, bool bAfterEffectAcquire);

/// What the screen of an opened box tells of a reward, which `give` hands over.
UI::RandomItemData GetDrawnReward(const RewardInfo& reward, const engine::Callback<RewardInfo()>& give);
/// What was drawn from a random box, with the screen that opens it.
void GetRandomBoxReward(const CSVData::Rows<CSVData::RandomBoxPoolData>& rows);
/// What friends helped to earn.
void GetSocialReward(SocialRewardType rewardType, int id, int amount);

DefsValue::E_MoneyType GetRewardToMoneyType(E_RewardType rewardType);
E_RewardType ChangeRewardType(Event_Reward_Type type);
E_RewardType ChangeRewardType(E_ShopProductType type);
E_RewardType ChangeRewardType(ShopProductItemType type);

} // namespace DefsFunc
