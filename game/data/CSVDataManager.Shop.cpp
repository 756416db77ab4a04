/*
 * Looks up shop entries, the products and packages behind them, and the contents of random boxes.
 * Shop rows are found by id, category, product group or price id, and products by the reward they
 * grant. Package unlock rows can depend on which travel areas are open, which is asked of
 * TravelAreaController during the search. Box rewards are drawn by weight from the rows of one
 * pool, and several rewards are simply repeated single draws.
 */
#include "game/data/CSVDataManager.h"

#include "game/data/Draw.h"
#include "game/data/Table.h"
#include "game/data/tables/PackageUnlockData.h"
#include "game/data/tables/RandomBoxGradeSelectData.h"
#include "game/data/tables/RandomBoxPoolData.h"
#include "game/data/tables/ShopBannerData.h"
#include "game/data/tables/ShopData.h"
#include "game/data/tables/ShopOneDayPackageData.h"
#include "game/data/tables/ShopProductData.h"
#include "game/data/tables/ShopProductPackData.h"
#include "game/data/tables/ShopRandomBoxPoolData.h"
#include "game/data/tables/ShopSpecialBoxPoolData.h"
#include "game/data/tables/TravelerData.h"
#include "game/economy/TravelAreaController.h"

// The tables of the shop, its packages and random boxes.

using namespace CSVData;

// Picks the last row of a list, for lookups where a later row takes precedence over an earlier
// one. The empty check comes first because back() on an empty list is undefined.
template <class Row> static Found<Row> lastOf(const Rows<Row>& rows) { return rows.empty() ? nullptr : rows.back(); }

// Shop

const Rows<ShopData>& CSVDataManager::ShopData() { return table<CSVData::ShopData>().rows(); }
Found<ShopData> CSVDataManager::GetShopData(int id) { return table<CSVData::ShopData>().get(id); }
// Position within a category is what identifies the row here, so the same order number can be
// reused in other categories.
Found<ShopData> CSVDataManager::GetShopData(ShopCategoryType category, int order) {
    return table<CSVData::ShopData>().find([&](auto& row) { return row.category == category && row.order == order; });
}
Rows<ShopData> CSVDataManager::GetShopData(ShopCategoryType category) {
    return table<CSVData::ShopData>().where(&CSVData::ShopData::category, category);
}
// The main banner counts as present even with no shop rows; any other category needs at least one.
bool CSVDataManager::GetHasShopCategory(ShopCategoryType category) {
    return category == ShopCategoryType::MainBanner || !GetShopData(category).empty();
}
// Only the four package types listed are compared by group. A row of another product type is
// passed over, even if its group number is the same.
Found<ShopData> CSVDataManager::GetShopDataByGroupId(int group) {
    return table<CSVData::ShopData>().find([&](auto& row) {
        switch (row.product_item_type) {
        case ShopProductItemType::Special_Package:
        case ShopProductItemType::Event_Package:
        case ShopProductItemType::Limited_Package:
        case ShopProductItemType::Server_Package: return row.ProductGroupId() == group;
        default: return false;
        }
    });
}
// A row that exists but is not an event package is treated like a missing one.
Found<ShopData> CSVDataManager::GetEventPackageData(int id) {
    auto row = GetShopData(id);
    return row && row->product_item_type == ShopProductItemType::Event_Package ? row : nullptr;
}
// If several rows share a price id, the last of them is returned.
Found<ShopData> CSVDataManager::GetShopDataByPriceId(const std::string& storeProductId) {
    return lastOf(table<CSVData::ShopData>().where(&CSVData::ShopData::price_id_aos, storeProductId));
}

const Rows<ShopProductData>& CSVDataManager::ShopProductData() { return table<CSVData::ShopProductData>().rows(); }
Rows<ShopProductData> CSVDataManager::GetShopProductList(int group) {
    return table<CSVData::ShopProductData>().where(&CSVData::ShopProductData::group_id, group);
}
// The type has to be checked along with the id, because product_id can also hold a traveler's id
// or a ticket value, depending on product_type.
Found<ShopProductData> CSVDataManager::GetShopProductByRewardItem(int itemId) {
    return table<CSVData::ShopProductData>().find(
        [&](auto& row) { return row.product_type == E_ShopProductType::Item && row.product_id == itemId; });
}
// A traveler can be sold directly or through the ticket that pays the invitation. For traveler 12
// with a ticket fee value of 300, a Traveler row with product_id 12 and a TravelerTicket row with
// product_id 300 both fit, and whichever comes last is returned.
Found<ShopProductData> CSVDataManager::GetShopProductByRewardTraveler(int travelerId) {
    auto traveler = GetTravelerData(travelerId);
    // False for an unknown traveler as well, which keeps the ticket comparison below from reading
    // through an empty result.
    bool byTicket = traveler && traveler->invite_fee_type == DefsValue::E_TravelerInviteFeeType::Ticket;
    return lastOf(table<CSVData::ShopProductData>().where([&](auto& row) {
        if (row.product_type == E_ShopProductType::Traveler) return row.product_id == travelerId;
        return row.product_type == E_ShopProductType::TravelerTicket && byTicket &&
               row.product_id == traveler->invite_fee_value;
    }));
}

Found<ShopProductPackData> CSVDataManager::GeShopProductPackData(int packId) {
    return table<CSVData::ShopProductPackData>().find(&CSVData::ShopProductPackData::pack_id, packId);
}

const Rows<ShopBannerData>& CSVDataManager::ShopBannerData() { return table<CSVData::ShopBannerData>().rows(); }
Found<ShopBannerData> CSVDataManager::GetBannerData(int shopId) {
    return table<CSVData::ShopBannerData>().find(&CSVData::ShopBannerData::shop_data_id, shopId);
}

const Rows<PackageUnlockData>& CSVDataManager::PackageUnlockData() {
    return table<CSVData::PackageUnlockData>().rows();
}
Found<PackageUnlockData> CSVDataManager::GetPackageUnlockData(int packageId) {
    return table<CSVData::PackageUnlockData>().find(&CSVData::PackageUnlockData::package_id, packageId);
}
// A package may have several unlock rows; this one finds the row whose condition_value is the
// given event.
Found<PackageUnlockData> CSVDataManager::GetEventPackageUnlockData(int packageId, int eventId) {
    return table<CSVData::PackageUnlockData>().find(
        [&](auto& row) { return row.package_id == packageId && row.condition_value == eventId; });
}
// Tells only whether the package has an unlock row. The condition in that row is not evaluated.
bool CSVDataManager::IsUnlockPackage(int packageId) { return bool(GetPackageUnlockData(packageId)); }
// For most types, a row fits when its condition_value equals the given value. AreaOpen ignores
// that value and tests the areas named in the row itself.
Rows<PackageUnlockData> CSVDataManager::GetPackageUnlockDatas(PackageUnlockType type, int value) {
    auto isOpen = [](int areaId) { return TravelAreaController::Instance()->IsOpenedTravelArea(areaId); };
    return table<CSVData::PackageUnlockData>().where([&](auto& row) {
        if (row.condition_type != type) return false;
        if (type != PackageUnlockType::AreaOpen) return row.condition_value == value;
        // The first area must be open and the second, if there is one, still closed. With values 3
        // and 5, the row is listed from the opening of area 3 until area 5 opens; with 3 and 0 it
        // stays listed.
        return isOpen(row.condition_value) && (row.condition_value2 <= 0 || !isOpen(row.condition_value2));
    });
}

const Rows<ShopOneDayPackageData>& CSVDataManager::ShopOneDayPackageData() {
    return table<CSVData::ShopOneDayPackageData>().rows();
}

// Random boxes

const Rows<ShopSpecialBoxPoolData>& CSVDataManager::ShopSpecialBoxPoolData() {
    return table<CSVData::ShopSpecialBoxPoolData>().rows();
}

const Rows<ShopRandomBoxPoolData>& CSVDataManager::ShopRandomBoxPoolData() {
    return table<CSVData::ShopRandomBoxPoolData>().rows();
}
Found<ShopRandomBoxPoolData> CSVDataManager::GetShopRandomBoxPoolData(int id) {
    return table<CSVData::ShopRandomBoxPoolData>().get(id);
}

const Rows<RandomBoxGradeSelectData>& CSVDataManager::RandomBoxGradeSelectData() {
    return table<CSVData::RandomBoxGradeSelectData>().rows();
}
Rows<RandomBoxGradeSelectData> CSVDataManager::GetRandomBoxGradeSelectDataList(int boxGrade) {
    return table<CSVData::RandomBoxGradeSelectData>().where(&CSVData::RandomBoxGradeSelectData::box_grade, boxGrade);
}

const Rows<RandomBoxPoolData>& CSVDataManager::RandomBoxPoolData() {
    return table<CSVData::RandomBoxPoolData>().rows();
}
Rows<RandomBoxPoolData> CSVDataManager::GetRandomBoxPoolDataList(int poolId) {
    return table<CSVData::RandomBoxPoolData>().where(&CSVData::RandomBoxPoolData::pool_id, poolId);
}
// Draws one row of the pool, weighted by select_rate; the result is empty when the draw yields
// nothing.
Found<RandomBoxPoolData> CSVDataManager::GetRandomBoxPoolReward(int poolId) {
    return drawByWeight(GetRandomBoxPoolDataList(poolId), &CSVData::RandomBoxPoolData::select_rate);
}
// Each draw uses the full pool again, so the same row can appear more than once. Draws that yield
// nothing are left out, so the list can be shorter than count, and a count of 0 or less gives an
// empty list.
Rows<RandomBoxPoolData> CSVDataManager::GetRandomBoxPoolRewards(int poolId, int count) {
    Rows<CSVData::RandomBoxPoolData> drawn;
    for (int i = 0; i < count; i++)
        if (auto row = GetRandomBoxPoolReward(poolId)) drawn.push_back(row.get());
    return drawn;
}
