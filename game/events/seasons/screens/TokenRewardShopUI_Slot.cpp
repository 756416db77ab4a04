/*
 * Draws one offer of the season's shop by the trades left and its unlock condition, and trades it
 * on a click.
 */
#include "game/events/seasons/screens/TokenRewardShopUI_Slot.h"

#include "game/data/rules/Icons.h"
#include "game/data/tables/EventTokenShopRewardData.h"
#include "game/events/seasons/TokenShop.h"
#include "game/events/seasons/screens/TokenUI.h"
#include "game/quests/screens/ClaimButton.h"
#include "game/ui/widgets/RewardIcon.h"

COMPONENT(TokenRewardShopUI_Slot)

void TokenRewardShopUI_Slot::Init(const CSVData::EventTokenShopRewardData& data, TokenUI& tokenEventUI) {
    currData = &data;
    int left = TokenShop::tradesLeft(data);
    // An offer with no trades left never counts as locked, so it shows as sold out without the
    // lock.
    bool isLocked = left > 0 && !TokenShop::isUnlocked(data);
    rewardItem->show(TokenShop::rewardOf(data));
    rewardTitleTxt->showPlain("{0}", DefsFunc::GetRewardInfo(data.reward_type, data.reward_id).name);
    // A text of "0" means that there is none; a locked offer then shows the number of trades left.
    if (isLocked && data.local_unlock_cond != "0")
        descTxt->show(data.local_unlock_cond, data.unlock_cond_value);
    else
        descTxt->show("local_event_reward_left_count", left);
    buyValueImg->setSprite(tokenEventUI.currTokenSprite);
    buyValueTxt->showPlain("{0}", data.trade_fee);
    buyBtn->setInteractable(TokenShop::canTrade(data));
    buyBtn->object().setShown(left > 0);
    clearBuyBtn->setShown(left == 0);
    lockItemSlot->setShown(isLocked);
}

void TokenRewardShopUI_Slot::OnClickGetReward() {
    auto came = TokenShop::trade(*currData);
    if (!came) return;
    ClaimButton::celebrate(*came, buyBtn->transform().position());
    // The whole tab is redrawn, as a trade can change the other offers and the token count too.
    object().findAbove<TokenUI>()->SetTapItem();
}
