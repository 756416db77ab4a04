/*
 * Shows boxes of one kind, with the price of a restock or the time until the next day. A click on
 * the reset checks the money and asks for the popup, which takes the payment itself.
 */
#include "game/shop/screens/ShopUI_RandomBox.h"

#include "game/framework/MessageSender.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/time/GameTimer.h"
#include "game/rewards/Price.h"
#include "game/rewards/screens/PayButton.h"
#include "game/shop/screens/ShopCategoryBase.h"
#include "game/shop/screens/ShopPing.h"
#include "game/shop/screens/ShopUI_ResetPopup.h"

COMPONENT(ShopUI_RandomBox)

void ShopUI_RandomBox::InfoUpdate() {
    ShopCategoryBase::InfoUpdate();
    // PriceOf throws for kinds that cannot be restocked, so a section of those must leave resetBtn
    // unset.
    if (resetBtn) resetBtn->show(ShopUI_ResetPopup::PriceOf(shopCategoryType));
    if (shopCategoryType != ShopCategoryType::RandomItemBox) return;
    const GameTimer& clock = GameTimer::Instance();
    noteTxt->countDownTo(clock.CurrentTime() + clock.RemainNextDay(),
                         {.style = TimeStyle::Clock, .key = "local_shop_randombox_reset_remain_time"});
}

void ShopUI_RandomBox::OnClickResetRandomBoxPool() {
    if (canPayOrTell(ShopUI_ResetPopup::PriceOf(shopCategoryType)))
        afterShopPing(*this,
                      [category = shopCategoryType] { MessageSender::Instance().ShopResetRandomBoxPopup(category); });
}
