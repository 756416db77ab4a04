#include "game/shop/ShopBase.h"

#include "game/data/tables/ShopData.h"
#include "game/shop/InAppManager.h"

std::string ShopBase::StorePriceText() const {
    auto product = InAppManager::Instance().GetProductInfoByProductName(shopData->price_id_aos);
    return product ? product->price : "0";
}
