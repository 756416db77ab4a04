/*
 * Lists the packages of a shop section. _Rows picks and orders them, _MakeWidget finds a card for
 * each, and InfoUpdate lets the base class refresh the section before it writes the total.
 */
#include "game/shop/screens/ShopUI_Package.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ShopData.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/localization/Phrase.h"
#include "game/shop/ShopBase.h"
#include "game/shop/ShopManager.h"
#include "game/shop/rows/ShopPackage.h"
#include "game/shop/screens/ShopCategoryBase.h"

#include <algorithm>

COMPONENT(ShopUI_Package)

void ShopUI_Package::InfoUpdate() {
    ShopCategoryBase::InfoUpdate();
    // The cards are counted after the base class has refreshed the section.
    noteTxt->showPlain("{0} {1}", Phrase("local_shop_total"), items->children().size());
}

ShopManager::ShopList ShopUI_Package::_Rows() const {
    const ShopManager& shop = *ShopManager::Instance();
    const bool isNew = shopCategoryType == ShopCategoryType::NewPackage;
    if (isNew || shopCategoryType == ShopCategoryType::RecommendPackage) {
        ShopManager::ShopList rows = shop.GetShopPackageList();
        std::erase_if(rows, [&](const auto& row) {
            const int id = row->shopData->id;
            return !(isNew ? shop.IsNewPackage(id) : shop.IsRecommendPackage(id)) ||
                   !static_cast<const ShopPackage&>(*row).CanBeBought();
        });
        return rows;
    }
    ShopManager::ShopList rows = ShopCategoryBase::_Rows();
    std::erase_if(rows, [&](const auto& row) { return !shop.IsOnSale(*row->shopData); });
    // False sorts before true, so limited packages lead, and within each group the unlocked ones
    // come first. A locked limited package (false, true) still precedes an unlocked ordinary one
    // (true, false). Ties keep the order of the base class.
    std::ranges::stable_sort(rows, {}, [](const auto& row) {
        return std::pair(row->shopData->product_item_type != ShopProductItemType::Limited_Package,
                         !CSVDataManager::Instance().IsUnlockPackage(row->shopData->id));
    });
    return rows;
}

Ref<Object> ShopUI_Package::_MakeWidget(const ShopBase& row) const {
    // A row without a card of its own gets the usual one.
    Ref<Object> card = row.shopData->GetPackagePrefab();
    return card ? card : ShopCategoryBase::_MakeWidget(row);
}
