/*
 * Turns a mail from the server into what the player gets. obstacleTo tells beforehand whether
 * something stands in the way, and grantMail pays. Items and packages have paths of their own
 * there, puzzle points go straight to the player's data, and the rest becomes a RewardInfo in
 * plainRewardOf and goes to grant. Packages and tokens are checked again while paying, with the
 * same helpers that obstacleTo uses. Whether a mail was paid before is not looked at here, so that
 * is up to the caller.
 */
#include "game/items/MailRewards.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/tables/EventMaterialData.h"
#include "game/data/tables/EventTokenData.h"
#include "game/data/tables/ItemData.h"
#include "game/data/tables/ShopData.h"
#include "game/data/tables/ShopProductData.h"
#include "game/economy/BaseCampController.h"
#include "game/events/EventController.h"
#include "game/net/records/MailReward.h"
#include "game/platform/LogManager.h"
#include "game/rewards/Grant.h"
#include "game/rewards/Rewards.h"
#include "game/shop/ShopManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/TravelerController.h"

using DefsValue::E_RewardType;
using WAS::Object::ServerMailInfo;

// Puzzle points travel as a traveler with one reserved id, so the kind alone doesn't tell them
// from a real invitation.
bool bringsPuzzlePoints(const ServerMailInfo& mail) {
    return MailReward(mail.reward_type) == MailReward::Traveler &&
           mail.reward_id == DefsValue::ConstantValue::MAIL_PUZZLE_POINT_ID;
}

// The kind comes as a bare number, and one without a case ends in the empty reward. A new kind
// therefore needs a case here, or a branch of its own in grantMail.
DefsValue::RewardInfo plainRewardOf(const ServerMailInfo& mail) {
    auto reward = [&](E_RewardType type) { return DefsFunc::CreateRewardInfo(type, mail.reward_id, mail.quantity); };
    switch (MailReward(mail.reward_type)) {
    case MailReward::Gold: return reward(E_RewardType::Gold);
    case MailReward::Heart: return reward(E_RewardType::Heart);
    case MailReward::Ruby: return reward(E_RewardType::Ruby);
    case MailReward::Ticket: return reward(E_RewardType::Ticket);
    case MailReward::Item: return reward(E_RewardType::Item);
    case MailReward::Deco: return reward(E_RewardType::Deco);
    case MailReward::DecoLimit: return reward(E_RewardType::MaxExtendDeco);
    // A piece of music is given once, whatever quantity the mail names.
    case MailReward::Music: return DefsFunc::CreateRewardInfo(E_RewardType::BGM, mail.reward_id, 1);
    case MailReward::Dia: return reward(E_RewardType::Dia);
    case MailReward::RainbowCoin: return reward(E_RewardType::RainbowCoin);
    case MailReward::HealingPoint: return reward(E_RewardType::HealingPoint);
    case MailReward::Traveler:
        return reward(bringsPuzzlePoints(mail) ? E_RewardType::None : E_RewardType::InviteTraveler);
    case MailReward::Token: return reward(E_RewardType::Token);
    default: return {};
    }
}

// The season that runs is the one noted in the player's data. When the tables have no row for it,
// no token belongs to a season.
static bool isOfRunningSeason(int tokenId) {
    auto token = CSVDataManager::Instance().GetEventTokenData(LocalUserInfo::Instance()->User.tokenEventID);
    return token && token->id == tokenId;
}

// The row is looked up first, so a package that the tables lack counts as one that can't be had.
static bool canHavePackage(int shopId) {
    return CSVDataManager::Instance().GetShopData(shopId) && LocalUserInfo::Instance()->IsCanPackageBuy(shopId, 0);
}

// The room for travelers matters only for ids below CHECK_VIP_ID; from there on an invitation is
// never held up here.
std::string obstacleTo(const ServerMailInfo& mail) {
    auto kind = MailReward(mail.reward_type);
    if (kind == MailReward::Traveler && mail.reward_id < DefsValue::ConstantValue::CHECK_VIP_ID &&
        !TravelerController::Instance()->CanInviteAllNormalTraveler())
        return "local_mailbox_no_room";
    if (kind == MailReward::Package && !canHavePackage(mail.reward_id)) return "local_mailbox_sold_out";
    if (kind == MailReward::Token && !isOfRunningSeason(mail.reward_id)) return "local_mailbox_no_season";
    return "";
}

namespace {

// Only the show of a purchase, played for a thing that was given and not bought.
void showInWorld(E_ShopProductType type, int id) {
    ShopProducts::ProductionBuyCompleteProductData({.product_type = type, .product_id = id, .amount = 1});
}

/// Some items take effect at once. False for those that go into the inventory.
bool useAtOnce(const CSVData::ItemData& item) {
    // True means that the item is used up here, and grantMailedItem then puts nothing into the
    // inventory. For these kinds value_scale names the target, such as the skin or the pool of the
    // box, and is no amount.
    switch (item.item_type) {
    case ItemType::Talent: BaseCampController::Instance()->TalentLevelUp(item.value_scale, 1); return true;
    case ItemType::LandMark: showInWorld(E_ShopProductType::LandMark, item.value_scale); return true;
    case ItemType::Whale_Skin:
        // The show is left out when DressWhale says no, yet the item still counts as used.
        if (ShopProducts::DressWhale(item.value_scale)) showInWorld(E_ShopProductType::WhaleSkin, item.value_scale);
        return true;
    case ItemType::RandomBox:
        // A draw that yields nothing uses up the box as well.
        if (auto drawn = CSVDataManager::Instance().GetRandomBoxPoolReward(item.value_scale))
            DefsFunc::GetRandomBoxReward({drawn.get()});
        return true;
    default: return false;
    }
}

void grantMailedItem(const ServerMailInfo& mail) {
    CSVDataManager& tables = CSVDataManager::Instance();
    // An id without a row among the etc items, such as that of a material, goes on to the plain
    // grant.
    if (auto item = tables.GetEtcData(mail.reward_id); item && useAtOnce(*item)) return;
    grant(plainRewardOf(mail), {});
    // Event materials with main_material 0 are also reported to their event, with the quantity of
    // the mail.
    if (auto material = tables.GetEventMaterialData(mail.reward_id); material && material->main_material == 0)
        EventController::Instance()->UpdateEventRewardDuplicateCheck(material->linked_event_id, mail.reward_id,
                                                                     mail.quantity);
}

// The check also vouches for the row, which is used below without another look.
void grantMailedPackage(int shopId) {
    if (!canHavePackage(shopId)) return;
    auto package = CSVDataManager::Instance().GetShopData(shopId);
    auto products = CSVDataManager::Instance().GetShopProductList(package->ProductGroupId());
    // The products are handed over first, then the package is noted as bought, and the shows come
    // last, when all is owned.
    ShopManager::Instance()->BuyShopProductList(products);
    LocalUserInfo::Instance()->BuyPackageItem(package->id, package->etc_value);
    for (const CSVData::ShopProductData* product : products) ShopProducts::ProductionBuyCompleteProductData(*product);
}

} // namespace

void grantMail(const ServerMailInfo& mail) {
    auto kind = MailReward(mail.reward_type);
    // A negative quantity pays nothing and skips the save below; zero passes.
    if (mail.quantity < 0) return;
    if (kind == MailReward::Ruby) LogManager::OnAnalyticsLogEvent("Ruby_Get", "MailBox", mail.quantity);

    // The order counts: puzzle points have to be caught before the last branch, where
    // plainRewardOf would give None for them. A token of another season matches no branch and
    // brings nothing.
    if (kind == MailReward::Item)
        grantMailedItem(mail);
    else if (kind == MailReward::Package)
        grantMailedPackage(mail.reward_id);
    else if (bringsPuzzlePoints(mail))
        LocalUserInfo::Instance()->AddLocalPersonalOpenBoxPoint(mail.quantity);
    else if (kind != MailReward::Token || isOfRunningSeason(mail.reward_id))
        grant(plainRewardOf(mail), {});
    LocalUserInfo::Instance()->DoImmediatelyUpdateUserData();
}
