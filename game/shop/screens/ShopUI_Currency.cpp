/*
 * Adds the trade of ad points for rubies to the ruby section. InfoUpdate shows the points against
 * the price and unlocks the button; OnClickAdPointReward takes the points, logs and grants the
 * rubies, then sends a message so that the shop redraws. Both read the price and the reward from
 * the constants.
 */
#include "game/shop/screens/ShopUI_Currency.h"

#include "engine/ui/Slider.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/ConstantData.h"
#include "game/framework/MessageSender.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/localization/Phrase.h"
#include "game/platform/LogManager.h"
#include "game/rewards/Grant.h"
#include "game/rewards/Rewards.h"
#include "game/shop/ShopManager.h"
#include "game/shop/screens/ShopCategoryBase.h"
#include "game/state/LocalUserInfo.h"

COMPONENT(ShopUI_Currency)

void ShopUI_Currency::InfoUpdate() {
    ShopCategoryBase::InfoUpdate();
    const auto& constants = CSVDataManager::Instance().constantData();
    const int points = LocalUserInfo::Instance()->User.newAdPoint(), needed = constants.point_reward_need_point;
    currentAdPointTxt->showPlain("{0}/{1}", points, needed);
    // 30 points of 120 fill a quarter of the bar; max keeps a price of 0 from dividing by zero.
    adPointBar->setValue(float(points) / float(std::max(needed, 1)));
    getRubyCountTxt->showPlain("×{0}", constants.point_reward_amount);
    rubyBtn->setInteractable(points >= needed);

    const ShopManager& shop = *ShopManager::Instance();
    // The note is written either way, so that an event that has ended leaves no old text behind.
    if (shop.IsRubyEventOn())
        noteTxt->showPlain("{0}\n{1}",
                           Phrase("local_event_28_offline_event_ad_reward", Phrase("local_shop_package_diapkg_normal")),
                           Phrase("local_event_remain_time",
                                  Phrase::time(int64_t(shop.GetRubyEventRemainTime()), TimeStyle::TwoUnits)));
    else
        noteTxt->showPlain("");
}

void ShopUI_Currency::OnClickAdPointReward() {
    const auto& constants = CSVDataManager::Instance().constantData();
    LocalUserInfo& player = *LocalUserInfo::Instance();
    const int needed = constants.point_reward_need_point, rubies = constants.point_reward_amount;
    // Checked again, because the button's state dates from the last redraw and the points may have
    // been spent since.
    if (player.User.newAdPoint() < needed) return;
    player.UseAdPoint(needed);
    LogManager::OnAnalyticsLogEvent("Ruby_Get", "AdPoint", rubies);
    grant(DefsFunc::CreateRewardInfo(DefsValue::E_RewardType::Ruby, 0, rubies),
          {.route = E_GetItemRoute::ShopAdPoint,
           .paid = {{.priceType = E_GetItemPrice::AdPoint, .priceCount = needed}},
           .from = &rubyBtn->object()});
    MessageSender::Instance().ShopPriceUpdate();
}
