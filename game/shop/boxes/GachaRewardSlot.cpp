/*
 * Turns a drawn reward into a Prize, a plain bundle of look, count, grade and extras, and then
 * puts that bundle on the slot's widgets. Both PrizeOf overloads are static and touch no widget,
 * so a Prize can be made before there is a slot. The event overload first settles what was really
 * received, then hands items, decorations and rubies to the simpler one.
 */
#include "game/shop/boxes/GachaRewardSlot.h"

#include "engine/ui/Image.h"
#include "game/data/EventRewardInfo.h"
#include "game/data/rules/Icons.h"
#include "game/framework/localization/LocalFont.h"
#include "game/items/InventoryController.h"
#include "game/items/MaterialElement.h"
#include "game/rewards/Rewards.h"
#include "game/shop/Shop.h"
#include "game/ui/widgets/DecoGradeUI.h"

COMPONENT(GachaRewardSlot)

using DefsValue::E_RewardType;

GachaRewardSlot::Prize GachaRewardSlot::PrizeOf(E_RewardType type, int id, int count) {
    auto material = type == E_RewardType::Item ? InventoryController::Instance()->GetMaterialItem(id) : nullptr;
    // A recipe borrows the look of the item with the same id, but is still graded as a recipe.
    return {DefsFunc::GetRewardInfo(type == E_RewardType::Recipe ? E_RewardType::Item : type, id), count,
            DefsFunc::GradeOf(type, id), material ? material->GetGainHappyPoint() : 0};
}

GachaRewardSlot::Prize GachaRewardSlot::PrizeOf(int eventId, const DefsValue::EventRewardInfo& reward) {
    // Tested before all else, so a piece that was changed is shown as the piece. Grade, points and
    // refund keep their defaults.
    if (reward.beforeChangeType == Event_Reward_Type::PuzzlePiece)
        return {DefsFunc::GetEventRewardInfo(Event_Reward_Type::PuzzlePiece, reward.beforeChangeId, eventId),
                reward.rewardAmount};
    const DefsValue::RewardInfo& came = reward.instead;
    // An item or ruby given instead replaces the reward entirely, with its own id and count.
    if (came.RewardType == E_RewardType::Item || came.RewardType == E_RewardType::Ruby)
        return PrizeOf(came.RewardType, came.RewardId, came.RewardCount);
    const E_RewardType type = DefsFunc::ChangeRewardType(reward.rewardType);
    if (type != E_RewardType::Item && type != E_RewardType::Deco)
        return {DefsFunc::GetEventRewardInfo(reward.rewardType, reward.rewardId, eventId), reward.rewardAmount};
    Prize prize = PrizeOf(type, reward.rewardId, reward.rewardAmount);
    // Here the reward itself is shown, and the amount in its replacement counts as gold: 500 there
    // gives refundGold 500.
    prize.refundGold = came.biRewardCount;
    return prize;
}

void GachaRewardSlot::Init(const Prize& prize) {
    normalIcon->setSprite(prize.look.icon);
    normalNameText->showPhrase(prize.look.name);
    normalCountText->showPlain("×{0}", prize.count);
    decoGradeUI->object().setShown(prize.grade > 0);
    if (prize.grade > 0) decoGradeUI->SetGrade(prize.grade);
    const bool isRefunded = prize.refundGold > 0;
    // One line serves both extras, and the refund wins: with refundGold 500 and happyPoints 20 it
    // reads 500 beside the gold icon.
    infoObj->setShown(isRefunded || prize.happyPoints > 0);
    infoIcon->setSprite(isRefunded ? DefsFunc::GetMoneyIcon(DefsValue::E_MoneyType::Gold)
                                   : Asset<Sprite>::find("lobby/Icn_Short_happy"));
    isRefunded ? infoText->showPlain("{0}", prize.refundGold) : infoText->showPlain("{0}", prize.happyPoints);
}
