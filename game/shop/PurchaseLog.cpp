/*
 * Reports what a purchase for real money was and what it handed over, going by the shop row alone.
 * One function turns the row into the token that names the purchase, first by id and then by its
 * price id. The other writes one inventory log entry for each thing the row gives, with one shared
 * key to tie the entries together. Neither grants goods or takes money.
 */
#include "game/shop/PurchaseLog.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/tables/ShopData.h"
#include "game/data/tables/ShopProductData.h"
#include "game/framework/Util.h"
#include "game/items/InventoryController.h"
#include "game/rewards/Rewards.h"

#include <span>

std::string GetInAppLogToken(const CSVData::ShopData& row) {
    using namespace DefsValue::LogToken;
    // Each entry pairs the first id of a run with the tokens of that run, in id order. A lone
    // token is wrapped as a run of length one: id 22 gives offset 0 and matches, while 23 gives
    // offset 1 and doesn't.
    const std::pair<int, std::span<const char* const>> byFirstId[]{{2, INAPP_RUBY_2_6},
                                                                   {15, INAPP_PACKAGE_15_20},
                                                                   {22, {&INAPP_SUBSCRIBE_22, 1}},
                                                                   {31, INAPP_PACKAGE_31_33},
                                                                   {34, INAPP_ADS_TICKET_34_36},
                                                                   {37, INAPP_PACKAGE_37_89},
                                                                   {2001, {&INAPP_COSTUME_BOX, 1}},
                                                                   {2002, {&INAPP_ATTENDANCE_PASS, 1}}};
    // The length of the token list ends a run, so an id past it goes on to the next entry. Id 16,
    // for one, is 1 past 15 and takes the second token of that run.
    for (auto& [first, tokens] : byFirstId)
        if (row.id >= first && row.id - first < int(tokens.size())) return tokens[size_t(row.id - first)];
    // Rows outside the runs are told apart by a part of their price id. The first token found
    // wins, so the order counts when an id holds two of them.
    for (const char* token : {INAPP_PACKAGE_MATERIAL, INAPP_PACKAGE_EPIC, INAPP_PACKAGE_VIP, INAPP_PACKAGE_DECO})
        if (row.price_id().find(token) != std::string::npos) return token;
    return "";
}

void SendPurchaseItemLog(const CSVData::ShopData& row) {
    auto inventory = InventoryController::Instance();
    if (!inventory) return;
    auto products = CSVDataManager::Instance().GetShopProductList(row.ProductGroupId());
    // A row without a product group makes its entry from its own item fields and uses the plain
    // key "0".
    const std::string seqKey = products.empty() ? "0" : Pebblestone::Util::GetRandomStringKey(5);
    // Each entry carries the full price of the row, not a share of it. Two products and a bonus
    // give three entries with the same price_krw, so the price is to be counted once per seqKey.
    auto log = [&](DefsValue::E_RewardType type, int id, int amount) {
        inventory->SendGetItemLog(
            E_GetItemRoute::Shop, type, id, amount,
            {{.priceType = E_GetItemPrice::Cash, .priceIdStr = row.price_id(), .priceCount = row.price_krw()}}, seqKey);
    };
    for (auto* product : products)
        log(DefsFunc::ChangeRewardType(product->product_type), product->product_id, product->amount);
    if (products.empty())
        log(DefsFunc::ChangeRewardType(row.product_item_type), row.product_item_id, row.product_item_amount);
    if (row.bonus_mileage > 0) log(DefsValue::E_RewardType::Dia, 0, row.bonus_mileage);
}
