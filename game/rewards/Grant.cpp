/*
 * Gives the player a reward in one of two ways. Kinds that IsFlyingReward accepts go to
 * grantMoney, which picks between a secret booking, a flight of icons and a direct booking; the
 * others go to grantThing, whose result tells what came. A log entry follows if the origin has a
 * route. tellOf later shows a secret grant through the same fly, with isNew off.
 */
#include "game/rewards/Grant.h"

#include "engine/device/Input.h"
#include "engine/fields/Error.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/MessageSender.h"
#include "game/items/InventoryController.h"
#include "game/rewards/Rewards.h"

using DefsValue::E_RewardType;
using DefsValue::RewardInfo;

/// Takes off at the element, else where the player taps, else in the middle.
static void fly(const RewardInfo& reward, Ref<Object> from, bool isNew) {
    constexpr int icons = 5;
    // Holds just for tellOf with an element, as grantMoney passes isNew as true.
    const bool isToldThere = !isNew && from; // how much it is
    Vec3 pixel;
    bool isMiddle = false;
    if (from)
        pixel = from->transform().position();
    else if (const auto& touches = input().touches(); !touches.empty())
        pixel = {touches.front().position.x, touches.front().position.y, 0};
    else
        isMiddle = true;
    MessageSender::Instance().MoneyAcquireIconEffect(DefsFunc::GetRewardToMoneyType(reward.RewardType), reward.amount(),
                                                     pixel, icons, isMiddle, isNew, isToldThere);
}

static void grantMoney(const RewardInfo& reward, const RewardOrigin& origin) {
    // Tested before flies, which is true by default and would otherwise show the money at once.
    if (origin.isSecret) return DefsFunc::GetRewardAcquire(reward, true);
    if (origin.flies) return fly(reward, origin.from, true);
    if (reward.RewardType == E_RewardType::Token)
        return MoneyDataController::Instance()->AddToken(reward.amount(), true);
    DefsFunc::GetRewardAcquire(reward, false);
}

static RewardInfo grantThing(RewardInfo reward) {
    switch (reward.RewardType) {
        using enum DefsValue::E_RewardType;
    case RandomCostume:
    case HappyMark:
    case HeartBoosting:
    case PersonalPuzzlePoint:
    case DreamPicture:
    case RandomAccessory: throw Error("only its feature can grant " + enumName(reward.RewardType));
    // Handed over as an Item. This changes the local copy, so the log in grant still gets
    // EventMaterial.
    case EventMaterial: reward.RewardType = Item; break;
    default: break;
    }
    reward.RewardCount = reward.amount().toInt();
    return DefsFunc::GetReward(reward, true);
}

RewardInfo grant(const RewardInfo& reward, const RewardOrigin& origin) {
    if (reward.RewardType == E_RewardType::None) return reward;
    RewardInfo came = reward;
    // For money came stays equal to the reward; the cast to void gives both branches one type.
    DefsFunc::IsFlyingReward(reward.RewardType) ? grantMoney(reward, origin) : void(came = grantThing(reward));
    if (origin.route != E_GetItemRoute::None)
        InventoryController::Instance()->SendGetItemLog(origin.route, reward, origin.paid, origin.seqKey);
    return came;
}

void grant(const std::vector<RewardInfo>& rewards, const RewardOrigin& origin) {
    // Each reward gets the whole origin, so their log entries share the same paid and seqKey.
    for (const RewardInfo& reward : rewards) grant(reward, origin);
}

void tellOf(const RewardInfo& reward, Ref<Object> from) {
    if (DefsFunc::IsFlyingReward(reward.RewardType)) fly(reward, from, false);
}
