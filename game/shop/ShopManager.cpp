#include "game/shop/ShopManager.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ShopData.h"
#include "game/shop/ShopBase.h"

COMPONENT(ShopManager)

std::shared_ptr<ShopBase> ShopManager::GetShopBase(ShopCategoryType category, int shopId) {
    auto row = CSVDataManager::Instance().GetShopData(shopId);
    if (!row || row->category != category) return nullptr;
    std::shared_ptr<ShopBase>& item = _items[shopId];
    if (!item) {
        item = std::make_shared<ShopBase>();
        item->shopData = row;
    }
    return item;
}
