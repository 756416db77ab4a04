/*
 * Ties the boost's ad to a cleared quest and follows the usual shop notification with a message of
 * its own.
 */
#include "game/shop/rows/ShopAds_HeartBoosting.h"

#include "game/framework/MessageSender.h"
#include "game/shop/rows/ShopAdsItem.h"
#include "game/state/LocalUserInfo.h"

bool ShopAds_HeartBoosting::IsUnlocked() {
    constexpr int questBefore = 9;
    return LocalUserInfo::Instance()->IsClearedQuest(questBefore);
}

void ShopAds_HeartBoosting::_Tell() const {
    ShopAdsItem::_Tell();
    // Already the new state, as _SetActive stores it before telling.
    IsActive() ? MessageSender::Instance().HeartBoostingAdsActive()
               : MessageSender::Instance().HeartBoostingAdsDeactive();
}
