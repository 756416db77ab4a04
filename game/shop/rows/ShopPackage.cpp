/*
 * Sells a group of products as one package through the store. BuyItem checks the purchase limit
 * before payment is asked for; BuyComplete hands out the products, counts the purchase and closes
 * the popup. Last comes a message, whose closing shows the products in the world.
 */
#include "game/shop/rows/ShopPackage.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ShopData.h"
#include "game/data/tables/ShopProductData.h"
#include "game/economy/MoneyDataController.h"
#include "game/framework/MessageSender.h"
#include "game/shop/ShopManager.h"
#include "game/state/LocalUserInfo.h"
#include "game/ui/UIBase.h"
#include "game/ui/UIData.h"
#include "game/ui/UIManager.h"
#include "game/ui/Words.h"
#include "game/ui/params/CommonParams.h"

bool ShopPackage::CanBeBought() const {
    return LocalUserInfo::Instance()->IsCanPackageBuy(shopData->id, shopData->etc_value);
}

CSVData::Rows<CSVData::ShopProductData> ShopPackage::ShopProductList() const {
    return CSVDataManager::Instance().GetShopProductList(shopData->ProductGroupId());
}

void ShopPackage::BuyItem() {
    if (_IsInApp() && CanBeBought()) _AskForMoney();
}

// The limit is not checked again here, since by now the player has been through the payment.
void ShopPackage::BuyComplete() {
    constexpr int whalePackageId = 16;
    if (!_IsInApp()) return;
    ShopManager::Instance()->BuyShopProductList(ShopProductList());
    LocalUserInfo::Instance()->BuyPackageItem(shopData->id, shopData->etc_value);
    _Completed();
    MessageSender::Instance().PackageNewAlarmUpdate(shopData->id, false, false);
    if (shopData->id == whalePackageId) MoneyDataController::Instance()->giftGold.UpdateQuickButton();
    UIManager::Instance().Close(E_UIType::PackagePopupUI);
    _TellBought();
}

void ShopPackage::_TellBought() const {
    // The list is captured by value and `this` is not, so the callback does not need this row to
    // be alive when the message closes.
    auto showInWorld = [products = ShopProductList()](UIBase&) {
        if (auto shop = ShopManager::Instance())
            for (const CSVData::ShopProductData* product : products) shop->ProductionBuyCompleteProductData(*product);
    };
    UI::UIData line{E_UIType::SystemMessageUI, UI::SystemMessageUIData{.context = "local_shop_buy_complete"}};
    line.callBackCloseEnd = showInWorld;
    UIManager::Instance().Show(line);
}
