#include "game/shop/ShopManager.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ShopData.h"
#include "game/framework/MessageSender.h"
#include "game/lobby/OpenFeature.h"
#include "game/shop/ShopBase_HeartBoosting.h"

COMPONENT(ShopManager)

std::shared_ptr<ShopBase> ShopManager::GetShopBase(ShopCategoryType category, int shopId) {
    auto row = CSVDataManager::Instance().GetShopData(shopId);
    if (!row || row->category != category) return nullptr;
    std::shared_ptr<ShopBase>& item = _items[shopId];
    if (!item) {
        item = category == ShopCategoryType::HeartBoosting ? std::make_shared<ShopBase_HeartBoosting>()
                                                           : std::make_shared<ShopBase>();
        item->shopData = row;
    }
    return item;
}

std::shared_ptr<ShopBase_HeartBoosting> ShopManager::GetHeartBoostingAdsItem() {
    for (const auto* row : CSVDataManager::Instance().ShopData())
        if (row->category == ShopCategoryType::HeartBoosting && row->price_type == DefsValue::E_MoneyType::Ads)
            return std::static_pointer_cast<ShopBase_HeartBoosting>(GetShopBase(row->category, row->id));
    return nullptr;
}

void ShopManager::onFrame() { // unbuilt: the ad's part of each item tells of this
    auto game = GamePlayManager::Instance();
    auto boost = game && game->IsGamePlay() ? GetHeartBoostingAdsItem() : nullptr;
    if (!boost || boost->IsActive() == _isHeartBoostOffered) return;
    _isHeartBoostOffered = !_isHeartBoostOffered;
    _isHeartBoostOffered ? MessageSender::Instance().HeartBoostingAdsActive()
                         : MessageSender::Instance().HeartBoostingAdsDeactive();
}

bool ShopManager::OpenShopUI(ItemShopTabType, ShopCategoryType, E_UIType) {
    tellComingSoon();
    return false;
}
