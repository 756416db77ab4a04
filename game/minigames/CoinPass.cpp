/*
 * Runs a track of rewards on the coins saved for the mini games. A step can be claimed when the
 * total reaches its need_point and its slot is not yet marked; claim marks it, grants the reward
 * and refreshes the alarm. renew begins a new period when the old one is over.
 */
#include "game/minigames/CoinPass.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/framework/alarm/AlarmController.h"
#include "game/framework/loop/GamePlayManager.h"
#include "game/framework/time/GameTimer.h"
#include "game/items/InventoryController.h"
#include "game/rewards/Grant.h"
#include "game/state/LocalUserInfo.h"
#include "game/state/records/Amount.h"

namespace CoinPass {

static DataObject::LocalMiniGame& saved() { return LocalUserInfo::Instance()->MiniGame; }

int total() { return DataObject::amountOf(saved().GetTotalPoint()).toInt(); }

DefsValue::RewardInfo rewardOf(const Step& step) {
    return worthOf({.RewardType = step.reward_type, .RewardCount = step.reward_amount, .RewardId = step.reward_id});
}

bool isClaimed(const Step& step) { return LocalUserInfo::Instance()->IsGotMiniGameReward(step.slot_idx); }

// A total of 30 reaches a step that needs 30, and 29 does not.
static bool isReached(const Step& step) { return total() >= step.need_point; }
bool canClaim(const Step& step) { return isReached(step) && !isClaimed(step); }

// Goes through the whole table, so the steps need not be sorted by need_point.
static int count(bool (*isCounted)(const Step& step)) {
    return int(std::ranges::count_if(CSVDataManager::Instance().MiniGamePassRewardDatas(),
                                     [isCounted](const Step* step) { return isCounted(*step); }));
}

int reachedCount() { return count(isReached); }

static bool give(const Step& step) {
    DefsValue::RewardInfo reward = rewardOf(step);
    // An item that the inventory does not have on record is refused before the step is marked, so
    // the step can still be claimed later.
    if (reward.RewardType == DefsValue::E_RewardType::Item && !InventoryController::Instance()->GetItem(step.reward_id))
        return false;
    // Marked before the grant, so that whatever the grant sets off already finds the step claimed.
    LocalUserInfo::Instance()->GetMiniGameReward(step.slot_idx);
    // Names the need_point coins as the price of the reward, though the total is not lowered here.
    DataObject::LogUseItemData coins{.priceType = E_GetItemPrice::MiniGame,
                                     .priceId = DefsValue::ConstantValue::MINIGAME_COIN_ID,
                                     .priceCount = step.need_point};
    grant(reward, {.route = E_GetItemRoute::MiniGame, .paid = {coins}, .flies = false});
    return true;
}

bool claim(const Step& step) {
    if (!canClaim(step) || !give(step)) return false;
    showAlarm();
    return true;
}

bool renew() {
    bool isFirst = saved().currentRewardInfoList.empty();
    // An empty list means that no period has begun, so endTime is not asked. The end itself counts
    // as over: with an endTime of 1000, 999 keeps the period and 1000 renews it.
    if (!isFirst && GameTimer::Instance().CurrentTime() < saved().endTime) return false;
    LocalUserInfo::Instance()->ResetMiniGameRewardData(!isFirst); // coins found before the first period count for it
    return true;
}

void showAlarm() {
    GamePlayManager::Instance()->GameAlarmController().UpdateAlarm(E_AlarmType::MiniGameCanExchange, count(canClaim),
                                                                   E_AlarmActiveInfo::Red);
}

} // namespace CoinPass
