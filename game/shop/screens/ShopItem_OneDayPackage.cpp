/*
 * Shows the daily gifts and hands them out, with the isBuyOneDayPackage flag deciding between the
 * take button and a countdown to the next day. A tap goes through the server ping to _Take, which
 * sets the flag, grants each row of the gift table, saves, and draws the tile anew.
 */
#include "game/shop/screens/ShopItem_OneDayPackage.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ShopOneDayPackageData.h"
#include "game/framework/MessageSender.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/time/GameTimer.h"
#include "game/rewards/Grant.h"
#include "game/rewards/Rewards.h"
#include "game/shop/screens/PackageRewardSlot.h"
#include "game/shop/screens/ShopPing.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/Words.h"
#include "game/ui/widgets/Slots.h"

COMPONENT(ShopItem_OneDayPackage)

static bool isDailyGiftThere() { return !LocalUserInfo::Instance()->User.isBuyOneDayPackage; }

void ShopItem_OneDayPackage::InfoInit() {
    const auto& gifts = CSVDataManager::Instance().ShopOneDayPackageData();
    showSlots(*rewardSlot, int(gifts.size()),
              [&](Object& slot, int i) { slot.get<PackageRewardSlot>()->Init(*gifts[size_t(i)]); });
    const bool isThere = isDailyGiftThere();
    takeBtn->setShown(isThere);
    remainTimeText->object().setShown(!isThere);
    const GameTimer& clock = GameTimer::Instance();
    remainTimeText->countDownTo(clock.CurrentTime() + clock.RemainNextDay(),
                                {.style = TimeStyle::Clock, .key = "local_common_resettime"});
}

void ShopItem_OneDayPackage::OnClickBuyItem() { afterShopPing(*this, {this, &ShopItem_OneDayPackage::_Take}); }

void ShopItem_OneDayPackage::_Take() {
    // Asked again here because the ping takes time: the gifts may have been taken between the tap
    // and the answer.
    if (!isDailyGiftThere()) return;
    LocalUserInfo::Instance()->User.isBuyOneDayPackage = true;
    for (auto* gift : CSVDataManager::Instance().ShopOneDayPackageData())
        grant(DefsFunc::CreateRewardInfo(gift->reward_type, gift->reward_id, gift->reward_count), {.from = takeBtn});
    // Comes after the flag and the grants, so that the save is made with both in place.
    LocalUserInfo::Instance()->SaveLocalUserData();
    MessageSender::Instance().ShopNotificationUpdate();
    toast("local_shop_buy_complete");
    InfoInit();
}
