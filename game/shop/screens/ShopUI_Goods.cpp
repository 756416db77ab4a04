/*
 * Adds a note to a section of goods that tells how much the player already holds of what it sells.
 * InfoUpdate runs the base first and then writes the note from _Held, which picks the inventory,
 * the money or the boost's remaining time by the section's category.
 */
#include "game/shop/screens/ShopUI_Goods.h"

#include "game/data/CSVDataManager.h"
#include "game/data/definitions/ConstantValue.h"
#include "game/data/tables/ConstantData.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/localization/LocalFont.h"
#include "game/framework/localization/Phrase.h"
#include "game/items/InventoryController.h"
#include "game/lobby/guides/OpenGuide.h"
#include "game/shop/screens/ShopCategoryBase.h"

COMPONENT(ShopUI_Goods)

void ShopUI_Goods::InfoUpdate() {
    ShopCategoryBase::InfoUpdate();
    noteTxt->showPhrase(_Held());
}

Phrase ShopUI_Goods::_Held() const {
    InventoryController& inventory = *InventoryController::Instance();
    const MoneyDataController& money = *MoneyDataController::Instance();
    switch (shopCategoryType) {
    case ShopCategoryType::AdsTicket:
        return {"local_shop_item_count_desc", inventory.GetItemCount(DefsValue::ConstantValue::AD_SKIP_TICKET_ID)};
    case ShopCategoryType::HappyMark:
        return Phrase::plain("×{0}",
                             inventory.GetItemCount(CSVDataManager::Instance().constantData().happy_mark_material_id));
    case ShopCategoryType::RainbowCoin: return Phrase::plain("×{0}", money.GetRainbowCoin());
    case ShopCategoryType::HeartBoosting:
        // A running boost returns its time; with none left, or less than a whole second, the case
        // falls through to the empty note that other categories get.
        if (int left = int(money.HeartBoosting.RemainBoostingTime()); left > 0)
            return {"local_shop_heart_remain_time", Phrase::time(left)};
        [[fallthrough]];
    default: return "";
    }
}

void ShopUI_Goods::OnClickShowGuide(int guideId) { openGuide(guideId); }
