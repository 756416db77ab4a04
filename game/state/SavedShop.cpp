/*
 * Keeps the player's shop records in the lists of Shop and answers what can still be bought, what
 * runs out and what is new. Records are looked up by shop id, for packages and limited offers
 * together with the event id, and the setters make a missing record before they write to it.
 * Changes go through SaveShopData, which puts SHOP on the save list of LocalUserInfo;
 * InitPackageBuyItem alone changes records without it. The alarm methods also send messages, so
 * that what is on screen can follow the new marks.
 */
#include "game/state/SavedShop.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/PackageUnlockData.h"
#include "game/data/tables/ShopData.h"
#include "game/data/tables/ShopProductData.h"
#include "game/data/tables/TravelerData.h"
#include "game/events/EventController.h"
#include "game/framework/MessageSender.h"
#include "game/framework/time/GameTimer.h"
#include "game/state/LocalUserInfo.h"
#include "game/travelers/GuestLetters.h"

using Alarm = DataObject::LocalShopPackageAlramData;
using Bought = DataObject::LocalShopBuyData;
using DataObject::LocalShopAdsItem;
using DataObject::LocalShopLimitedItem;

void SavedShop::SaveShopData() { LocalUserInfo::Instance()->AddSaveList(SHOP, false); }

// Packages

void SavedShop::InitPackageBuyItem() {
    // A record stands for at least one purchase, so a lower count is raised to 1. With limit_count
    // 1 a count of 0 would pass the test 0 < 1 in IsCanPackageBuy and the package could be bought
    // again.
    for (Bought& bought : Shop.listPackageBuyItem) bought.buyCount = std::max(bought.buyCount, 1);
}

Found<Bought> SavedShop::GetPackageBuyItem(int shop_id, int eventId) {
    return Shop.listPackageBuyItem.find(&Bought::id, shop_id, &Bought::event_id, eventId);
}
int SavedShop::GetPackageBuyItemCount(int shop_id, int eventId) {
    auto bought = GetPackageBuyItem(shop_id, eventId);
    return bought ? bought->buyCount : 0;
}
// Counts a purchase without asking whether it is allowed; the limit is only looked at in
// IsCanPackageBuy, which has to be called before.
void SavedShop::BuyPackageItem(int shop_id, int eventId) {
    Shop.listPackageBuyItem.findOrAdd(&Bought::id, shop_id, &Bought::event_id, eventId).buyCount++;
    SaveShopData();
}

/// Whether it has a letter of no use to the player. For other things of no use rubies come.
static bool isForNothing(const CSVData::ShopData& package) {
    auto products = CSVDataManager::Instance().GetShopProductList(package.ProductGroupId());
    // One such letter is enough to hold back the whole package, whatever else is in it.
    return std::ranges::any_of(products, [](const CSVData::ShopProductData* product) {
        return product->product_type == E_ShopProductType::TravelerTicket &&
               GuestLetters::useOf(product->product_id) == LetterUse::Nothing;
    });
}

bool SavedShop::IsCanPackageBuy(int shop_id, int eventId) {
    CSVDataManager& tables = CSVDataManager::Instance();
    auto row = tables.GetShopData(shop_id);
    // Only event and special packages are held back for their letters. Other types go straight on
    // to the limit.
    if (row &&
        (row->product_item_type == ShopProductItemType::Event_Package ||
         row->product_item_type == ShopProductItemType::Special_Package) &&
        isForNothing(*row))
        return false;

    auto bought = GetPackageBuyItem(shop_id, eventId);
    // A package without a record can be bought, even if the table has no row for it. Once there is
    // a record the row is needed: a limit_count below 1 means no limit, and with 3 a buyCount of 2
    // passes while 3 does not.
    return !bought || (row && (row->limit_count < 1 || bought->buyCount < row->limit_count));
}

// For a while

Found<LocalShopLimitedItem> SavedShop::GetLimitedItem(int shop_id, int eventId) {
    return Shop.listLimitedItem.find(&Bought::id, shop_id, &Bought::event_id, eventId);
}
void SavedShop::SetLimitedItem(int packageId) {
    CSVDataManager& tables = CSVDataManager::Instance();
    auto row = tables.GetShopData(packageId);
    auto unlock = tables.GetPackageUnlockData(packageId);
    bool isLimited = row && unlock && row->product_item_type == ShopProductItemType::Limited_Package;
    // An offer that has its record under event 0 keeps its end time, so a repeated call does not
    // make it last longer.
    if (!isLimited || GetLimitedItem(packageId, 0)) return;
    // expiredTime is a moment on the GameTimer clock, not a length: a limited_period of 3600 that
    // starts at 1000 ends at 4600.
    Shop.listLimitedItem.findOrAdd(&Bought::id, packageId).expiredTime =
        GameTimer::Instance().CurrentTime() + unlock->limited_period;
    SaveShopData();
}

// For ads

Found<LocalShopAdsItem> SavedShop::GetAdsItem(int shop_id) { return Shop.listAdsItem.find(&Bought::id, shop_id); }
void SavedShop::SetAdsItem(int shop_id, double coolTime) {
    Shop.listAdsItem.findOrAdd(&Bought::id, shop_id).coolTime = coolTime;
    SaveShopData();
}
// The type of the second argument picks the overload: SetAdsItem(7, 5) sets the ads that are left,
// SetAdsItem(7, 5.0) the cool time. The other field of the record stays as it was.
void SavedShop::SetAdsItem(int shop_id, int adCount) {
    Shop.listAdsItem.findOrAdd(&Bought::id, shop_id).adRemainCount = adCount;
    SaveShopData();
}

// For boxes the column ad_cooltime holds a number of ads, and as an int it goes to the overload
// for adRemainCount. Each call fills the count up again whatever is left of it, so a second call
// on the same day gives used ads back. Rows with 0 or less are passed over.
void SavedShop::CheckAllRandomBoxAdLimit() {
    for (auto category : {ShopCategoryType::RandomItemBox, ShopCategoryType::RandomAccBox,
                          ShopCategoryType::RandomDecoBox, ShopCategoryType::RandomRecipeBox})
        for (const CSVData::ShopData* row : CSVDataManager::Instance().GetShopData(category))
            if (int adsOfADay = row->ad_cooltime; adsOfADay > 0) SetAdsItem(row->id, adsOfADay); // only of boxes
}

// New packages

Found<Alarm> SavedShop::GetPackageAlarm(int shop_id) { return Shop.listPackageAlramData.find(&Alarm::id, shop_id); }

void SavedShop::AddPackageAlarmData(int shop_id, bool isPopupAlarm, int order) {
    auto known = GetPackageAlarm(shop_id);
    if (known && !known->isShowAlram) return; // the player has hidden it
    // A known alarm keeps its new mark and its order, so a package that was already looked at does
    // not become new again.
    if (known)
        known->isPopupAlarm = isPopupAlarm;
    else
        Shop.listPackageAlramData.push_back(
            {.id = shop_id, .isShowAlram = true, .isNewMark = true, .isPopupAlarm = isPopupAlarm, .order = order});
    SaveShopData();
    // The last argument tells an update from a first alarm: known was looked up before the record
    // was added, so it is still empty for a new one.
    MessageSender::Instance().PackageNewAlarmUpdate(shop_id, true, bool(known));
    MessageSender::Instance().ShopNotificationUpdate();
}

void SavedShop::RemovePackagePopupAlarmData(int shop_id) {
    auto alarm = GetPackageAlarm(shop_id);
    // The exchange clears the flag and returns what it was, so nothing is saved when the popup was
    // already off.
    if (alarm && std::exchange(alarm->isPopupAlarm, false)) SaveShopData();
}
void SavedShop::RemovePackageNewMark(int shop_id) {
    auto alarm = GetPackageAlarm(shop_id);
    // Leaves early when the mark was already gone, which spares a save and a message each time the
    // same package is looked at.
    if (!alarm || !std::exchange(alarm->isNewMark, false)) return;
    SaveShopData();
    MessageSender::Instance().ShopNotificationUpdate();
}

bool SavedShop::IsPackageNewMark(int shop_id) const {
    auto alarm = Shop.listPackageAlramData.find(&Alarm::id, shop_id);
    return alarm && alarm->isNewMark;
}
bool SavedShop::IsPackageNewMark() const { return std::ranges::any_of(Shop.listPackageAlramData, &Alarm::isNewMark); }

bool SavedShop::IsPackageNewMarkExceptEventPackage() const {
    // Without the controller or its list no package is left out, and the answer is the same as
    // that of IsPackageNewMark().
    auto events = EventController::Instance();
    auto packages = events ? events->GetEventPackageIdList() : std::nullopt;
    return std::ranges::any_of(Shop.listPackageAlramData, [&](const auto& alarm) {
        return alarm.isNewMark && !(packages && std::ranges::count(*packages, alarm.id));
    });
}
