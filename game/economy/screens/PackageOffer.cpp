/*
 * Decides from the shop row's category and the player's purchase state whether a button is set up
 * for that row or closed.
 */
#include "game/economy/screens/PackageOffer.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ShopData.h"
#include "game/shop/Shop.h"
#include "game/shop/screens/ConnectPackageButton.h"
#include "game/state/LocalUserInfo.h"

void offerPackage(ConnectPackageButton& button, int shopId) {
    auto row = CSVDataManager::Instance().GetShopData(shopId);
    bool isOffer = row && (DefsFunc::IsPackage(row->category) || row->category == ShopCategoryType::Subscribe);
    // An unknown id leaves isOffer false, so the purchase check runs only for a row that exists.
    if (isOffer && LocalUserInfo::Instance()->IsCanPackageBuy(shopId, 0))
        button.Init(PackageSubscribePathInType::Direct, shopId);
    else
        button.Close();
}
