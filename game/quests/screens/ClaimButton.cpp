/*
 * Draws a reward on its button and plays the effect of taking it. The overload for a RewardInfo
 * goes through the one for an icon and a count, then adds the grade for a Deco.
 */
#include "game/quests/screens/ClaimButton.h"

#include "engine/ui/Button.h"
#include "game/data/rules/Icons.h"
#include "game/framework/MessageSender.h"
#include "game/items/screens/TreasureGetUI.h"
#include "game/rewards/Rewards.h"
#include "game/ui/effects/UICameraEffect.h"
#include "game/ui/widgets/DecoGradeUI.h"

COMPONENT(ClaimButton)

void ClaimButton::show(Asset<Sprite> icon, int count) {
    rewardIcon->setSprite(icon);
    countTxt->showPlain("×{0}", count);
    // Clears the grade of a deco shown here before; the other overload brings it back when needed.
    grade->object().hide();
}

void ClaimButton::show(const DefsValue::RewardInfo& reward) {
    show(DefsFunc::GetRewardIcon(reward.RewardType, reward.RewardId), reward.RewardCount);
    if (reward.RewardType != DefsValue::E_RewardType::Deco) return;
    grade->object().show();
    grade->SetDeco(reward.RewardId);
}

void ClaimButton::setReady(bool isReady) {
    object().get<Button>()->setInteractable(isReady);
    readyMark->setShown(isReady);
}

void ClaimButton::celebrate(const DefsValue::RewardInfo& reward, Vec3 position) {
    MessageSender::Instance().UICameraEffect(CameraEffectColorType::Yellow, position, false, 0);
    const DefsFunc::IconAndName thing{DefsFunc::GetRewardIcon(reward.RewardType, reward.RewardId),
                                      DefsFunc::GetRewardName(reward.RewardType, reward.RewardId)};
    // The sparks come in any case, but the pop-up also needs a TreasureGetUI instance and an icon.
    if (auto finds = TreasureGetUI::Instance(); finds && thing.icon && !DefsFunc::IsFlyingReward(reward.RewardType))
        finds->DoTreasureFlyIconAni(position, thing, reward.RewardCount);
}
