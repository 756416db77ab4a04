#include "game/rewards/Grant.h"

#include "engine/fields/Error.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/MessageSender.h"
#include "game/items/InventoryController.h"
#include "game/rewards/Rewards.h"

using DefsValue::E_RewardType;
using DefsValue::RewardInfo;

static void grantMoney(const RewardInfo& reward, const RewardOrigin& origin) {
    constexpr int icons = 5;
    if (origin.flies)
        return MessageSender::Instance().MoneyAcquireIconEffect(
            DefsFunc::GetRewardToMoneyType(reward.RewardType), reward.amount(),
            origin.from ? origin.from->transform().position() : Vec3(), icons, !origin.from, true, false);
    if (reward.RewardType == E_RewardType::Token)
        return MoneyDataController::Instance()->AddToken(reward.amount(), true);
    DefsFunc::GetRewardAcquire(reward, false);
}

static void grantThing(RewardInfo reward) {
    switch (reward.RewardType) {
        using enum DefsValue::E_RewardType;
    case RandomCostume:
    case HappyMark:
    case HeartBoosting:
    case PersonalPuzzlePoint:
    case DreamPicture:
    case RandomAccessory: throw Error("only its feature can grant " + enumName(reward.RewardType));
    case EventMaterial: reward.RewardType = Item; break;
    default: break;
    }
    reward.RewardCount = reward.amount().toInt();
    DefsFunc::GetReward(reward, true);
}

void grant(const RewardInfo& reward, const RewardOrigin& origin) {
    if (reward.RewardType == E_RewardType::None) return;
    DefsFunc::IsFlyingReward(reward.RewardType) ? grantMoney(reward, origin) : grantThing(reward);
    if (origin.route != E_GetItemRoute::None)
        InventoryController::Instance()->SendGetItemLog(origin.route, reward, origin.paid, origin.seqKey);
}

void grant(const std::vector<RewardInfo>& rewards, const RewardOrigin& origin) {
    for (const RewardInfo& reward : rewards) grant(reward, origin);
}
