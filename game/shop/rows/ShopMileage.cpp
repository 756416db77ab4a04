/*
 * Completes a trade in the mileage shop: it takes the price, records what was spent, and then
 * hands over either a material item or rainbow coins. The category of the row decides which of the
 * two is given, and the same flag picks the matching log token and reward type.
 */
#include "game/shop/rows/ShopMileage.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/LogToken.h"
#include "game/data/tables/ConstantData.h"
#include "game/data/tables/ShopData.h"
#include "game/economy/MoneyDataController.h"
#include "game/items/InventoryController.h"
#include "game/platform/LogManager.h"
#include "game/rewards/Price.h"
#include "game/rewards/Rewards.h"
#include "game/ui/Words.h"

void ShopMileage::BuyComplete() {
    using DefsValue::E_MoneyType, DefsValue::E_RewardType;
    // The store charges for an in-app row, so the price handed to `pay` is left empty.
    const Price price = _IsInApp() ? Price() : Price{shopData->price_type, shopData->Price()};
    // Nothing is logged or granted until the price has been taken.
    if (!pay(price)) return;

    const bool isMarks = shopData->category == ShopCategoryType::HappyMark;
    if (price.moneyType == E_MoneyType::Dia)
        LogManager::SimpleEvent(isMarks ? DefsValue::LogToken::CONSUME_DIR_2 : DefsValue::LogToken::CONSUME_DIR_1);
    if (price.moneyType == E_MoneyType::Ruby)
        LogManager::OnAnalyticsLogEvent("Ruby_Use", "MileageShop", shopData->Price());

    const int amount = shopData->product_item_amount;
    if (isMarks)
        InventoryController::Instance()->AddMaterialItem(
            CSVDataManager::Instance().constantData().happy_mark_material_id, amount, true);
    else
        MoneyDataController::Instance()->AddRainbowCoin(amount, true);
    _Log(DefsFunc::CreateRewardInfo(isMarks ? E_RewardType::HappyMark : E_RewardType::RainbowCoin, 0, amount),
         price.logged());
    _Completed();
    toast("local_shop_buy_complete");
}
