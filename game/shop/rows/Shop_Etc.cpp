/*
 * Completes store purchases started on other screens. A costume box draws its rewards from a pool
 * picked by the box's `value_scale` and the row's amount; anything else gets only a toast here.
 */
#include "game/shop/rows/Shop_Etc.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ItemData.h"
#include "game/data/tables/ShopData.h"
#include "game/rewards/Rewards.h"
#include "game/ui/Words.h"

void Shop_Etc::BuyItem() {
    if (_IsInApp()) _AskForMoney();
}

void Shop_Etc::BuyComplete() {
    CSVDataManager& tables = CSVDataManager::Instance();
    auto box = tables.GetEtcData(shopData->product_item_id);
    if (box && shopData->product_item_type == ShopProductItemType::CostumeItemBox)
        DefsFunc::GetRandomBoxReward(tables.GetRandomBoxPoolRewards(box->value_scale, shopData->product_item_amount));
    else
        toast("local_shop_buy_complete");
    _Completed();
}
