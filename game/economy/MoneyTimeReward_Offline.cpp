/*
 * Turns time away from the game into gold and hearts. The first Execute with server time calls
 * CheckOfflineReward, which adds the absence to the saved unpaid seconds; from then on Execute
 * keeps lastUpdate current. OpenUI turns the unpaid seconds into amounts and remembers how many it
 * used. GetOfflineReward pays those amounts and takes the same seconds off the saved count.
 */
#include "game/economy/MoneyTimeReward_Offline.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/economy/BaseCampController.h"
#include "game/economy/MoneyDataController.h"
#include "game/economy/SkillController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/Util.h"
#include "game/framework/time/GameTimer.h"
#include "game/items/InventoryController.h"
#include "game/rewards/Rewards.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIManager.h"

#include <climits>

static int unpaidSeconds() { return LocalUserInfo::Instance()->User.offlineReward; }

/// For how many seconds of production an absence pays.
static BigInteger paidSeconds(double away) {
    double factor = SkillController::ValueOf(DefsValue::E_SkillEffectType::IncreaseOfflineReward);
    // The cap limits the absence, not the result. With a cap of 36000 and a factor of 1.5, an
    // absence of 50000 pays for 54000 seconds.
    return BigInteger(std::min(away, CSVDataManager::Instance().GetOffLineRewardMaxTime()) * factor);
}

int MoneyTimeReward_Offline::MaxOfflineTime() const {
    return int(CSVDataManager::Instance().GetOffLineRewardMaxTime());
}
int MoneyTimeReward_Offline::CurrentOfflineTime() const { return std::min(unpaidSeconds(), MaxOfflineTime()); }
// Goes negative once more is unpaid than the cap allows: 36000 less 40000 gives -4000.
int MoneyTimeReward_Offline::RemainMaxOfflineTime() const { return MaxOfflineTime() - unpaidSeconds(); }

BigInteger MoneyTimeReward_Offline::GetGoldRewardTotal() const {
    // The huge absence makes the cap decide, which gives the most that can be earned.
    return MoneyDataController::Instance()->GetGoldPerSecond() * paidSeconds(INT_MAX);
}

void MoneyTimeReward_Offline::Execute() {
    const GameTimer& timer = GameTimer::Instance();
    if (!timer.IsSyncTimeServer()) return;
    // Must run before lastUpdate is stamped below, because it reads the old value as the start of
    // the absence.
    if (!_bSyncTime) CheckOfflineReward();
    // This is saved with the gold of the same moment, so time that was played is no absence after a crash.
    LocalUserInfo::Instance()->User.lastUpdate = timer.CurrentTime();
}

void MoneyTimeReward_Offline::CheckOfflineReward() {
    LocalUserInfo& player = *LocalUserInfo::Instance();
    const GameTimer& timer = GameTimer::Instance();
    _bSyncTime = timer.IsSyncTimeServer();
    // A start held back by an earlier call wins over lastUpdate, which a save may have moved on
    // since. If 1000 was held and 5000 is stamped now, the absence still counts from 1000.
    double lastSeen = std::exchange(_uncountedSince, {}).value_or(player.User.lastUpdate);
    if (!_bSyncTime) _uncountedSince = lastSeen;
    if (!_bSyncTime || player.BaseCamp.envLevel == 0) return ChangeRewardState(E_RewardState::None);
    // With no earlier time on record, the whole clock value would count as an absence.
    if (lastSeen == 0) return;

    // Stamped at once, so that another call does not count the same absence again.
    player.User.lastUpdate = timer.CurrentTime();
    // Rounds to whole seconds, 3600.4 to 3600, and counts a clock that went backwards as no
    // absence.
    double away = std::max(std::nearbyint(player.User.lastUpdate - lastSeen), 0.0);
    // The sum is made as a double and capped before the cast, since an int could overflow.
    player.SaveOfflineReward(int(std::min(unpaidSeconds() + away, double(INT_MAX))));
    // The total is what counts, so short absences add up. With a minimum of 600, a first absence
    // of 400 offers nothing and a second one of 400 does.
    bool isWorthIt = unpaidSeconds() >= CSVDataManager::Instance().constantData().offline_reward_min_time;
    ChangeRewardState(isWorthIt ? E_RewardState::RewardAble : E_RewardState::None);
}

bool MoneyTimeReward_Offline::OpenUI() {
    const MoneyDataController& money = *MoneyDataController::Instance();
    // This is the full count, even past the cap. With 50000 unpaid and a cap of 36000, the pay
    // covers 36000 before the factor, and payment clears all 50000.
    _offeredTime = unpaidSeconds();
    BigInteger seconds = paidSeconds(_offeredTime);
    _goldRewardValue = money.GetGoldPerSecond() * seconds;
    _heartRewardValue = money.GetBaseHeartProduct() * seconds;
    if (_goldRewardValue <= 0 || _heartRewardValue <= 0) return false;
    UIManager::Instance().Show(E_UIType::MoneyRewardUI_Offline);
    return true;
}

void MoneyTimeReward_Offline::GetOfflineReward(bool bViewAds) {
    using DefsValue::E_RewardType;
    if (_offeredTime <= 0) return;
    // Emptied before anything is paid, so a second call stops at the check above.
    int seconds = std::exchange(_offeredTime, 0), times = bViewAds ? 2 : 1;
    std::vector<DataObject::LogUseItemData> paid{
        {.priceType = bViewAds ? E_GetItemPrice::Ad : E_GetItemPrice::OfflineTime, .priceCount = seconds}};
    // One key for both log entries, gold and hearts, marks them as one payment.
    std::string key = Pebblestone::Util::GetRandomStringKey(5);
    auto give = [&](E_RewardType type, const BigInteger& amount, Vec3 from) {
        MessageSender::Instance().MoneyAcquireIconEffect(DefsFunc::GetRewardToMoneyType(type), amount, from, 5, true,
                                                         true, false);
        InventoryController::Instance()->SendGetItemLog(E_GetItemRoute::OfflineMoney,
                                                        DefsFunc::CreateRewardInfo(type, 0, amount), paid, key);
    };
    give(E_RewardType::Gold, _goldRewardValue * times, {});
    give(E_RewardType::Heart, _heartRewardValue * times, {0, 30, 0});
    // The player may have been away again while the popup stood; that is still owed.
    LocalUserInfo::Instance()->SaveOfflineReward(std::max(unpaidSeconds() - seconds, 0));
    ChangeRewardState(E_RewardState::Complete);
}
