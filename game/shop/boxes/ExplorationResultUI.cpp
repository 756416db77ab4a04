/*
 * Shows the tokens and rewards of an expedition, with each reward turned into a prize that
 * BoxOpening lets leap out of the bag. It only reads the result it was opened with and grants
 * nothing itself.
 */
#include "game/shop/boxes/ExplorationResultUI.h"

#include "engine/ui/Image.h"
#include "game/data/RewardInfo.h"
#include "game/data/rules/Icons.h"
#include "game/economy/MoneyDataController.h"
#include "game/events/seasons/ExplorationFactory.h"
#include "game/framework/localization/LocalFont.h"
#include "game/shop/boxes/BoxOpening.h"
#include "game/shop/boxes/GachaRewardSlot.h"
#include "game/ui/UIBase.h"
#include "game/ui/UIParam.h"
#include "game/ui/params/EventParams.h"

COMPONENT(ExplorationResultUI)

void ExplorationResultUI::OnOpenStart(const UI::UIParam& param) {
    UIBase::OnOpenStart(param);
    // The screen has to be opened with a UIParamExplorationResultData, from which everything on it
    // is filled.
    const auto& result = *param.as<UI::UIParamExplorationResultData>();
    token_img->setSprite(DefsFunc::GetRewardInfo(DefsValue::E_RewardType::Token, result.tokenId).icon);
    token_Cnt->showPlain("{0}", result.tokenCnt);
    std::vector<GachaRewardSlot::Prize> prizes;
    for (const DefsValue::RewardInfo& reward : result.rewardList)
        prizes.push_back(GachaRewardSlot::PrizeOf(reward.RewardType, reward.RewardId, reward.RewardCount));
    opening->Play(Asset<Template>::find("explorer-bag"), prizes);
}

void ExplorationResultUI::OnCloseEnd() {
    UIBase::OnCloseEnd();
    // Waits for the end of closing, so the expeditions don't open while this screen is still on
    // its way out.
    MoneyDataController::Instance()->ExplorationFactory.ShowExplorationUI();
}
