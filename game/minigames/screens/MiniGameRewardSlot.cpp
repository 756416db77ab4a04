/*
 * Shows one step of the coin pass and lets its reward be claimed. Init looks up the step by index
 * and fills the slot, and OnClickGetReward claims that same step. Afterwards the lobby fills its
 * slots again, so the new state shows through Init.
 */
#include "game/minigames/screens/MiniGameRewardSlot.h"

#include "game/data/CSVDataManager.h"
#include "game/data/rules/Icons.h"
#include "game/minigames/screens/MiniGameManagerUI.h"
#include "game/quests/screens/ClaimButton.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/RewardIcon.h"

COMPONENT(MiniGameRewardSlot)

void MiniGameRewardSlot::Init(int slotIdx) {
    _rewardData = CSVDataManager::Instance().GetMiniGamePassRewardDataBySlotIdx(slotIdx);
    DefsValue::RewardInfo prize = CoinPass::rewardOf(*_rewardData);
    stepTxt->showPlain("{0}", slotIdx + 1);
    reward->show(prize);
    if (prize.RewardType == DefsValue::E_RewardType::Ruby)
        rewardNameTxt->show("local_currency");
    else
        rewardNameTxt->showPhrase(DefsFunc::GetRewardName(prize.RewardType, prize.RewardId));
    needPointTxt->showPlain("{0}/{1}", CoinPass::total(), _rewardData->need_point);

    bool isClaimed = CoinPass::isClaimed(*_rewardData), canClaim = CoinPass::canClaim(*_rewardData);
    // One of three objects shows: not reached, claimable or claimed. stepCanGetObj stays on for
    // the last two.
    notGetObj->setShown(!isClaimed && !canClaim);
    canGetBtnObj->setShown(canClaim);
    endGetObj->setShown(isClaimed);
    stepCanGetObj->setShown(isClaimed || canClaim);
}

void MiniGameRewardSlot::OnClickGetReward() {
    auto lobby = object().findAbove<MiniGameManagerUI>();
    // Without a connection nothing is claimed and the lobby closes.
    if (!isOnlineOrTell()) return lobby->Close();
    if (CoinPass::claim(*_rewardData))
        ClaimButton::celebrate(CoinPass::rewardOf(*_rewardData), reward->transform().position());
    lobby->RewardSlotInit();
}
