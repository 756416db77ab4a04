/*
 * Fills one page of the carousel with the price, picture and text of a package, and on a tap opens
 * the popup for the package set last.
 */
#include "game/events/seasons/screens/TokenEventItem_PackageBanner.h"

#include "game/data/CSVDataManager.h"
#include "game/data/tables/ShopBannerData.h"
#include "game/data/tables/ShopData.h"
#include "game/shop/ShopBase.h"
#include "game/shop/ShopManager.h"
#include "game/ui/UIManager.h"
#include "game/ui/params/ShopParams.h"

COMPONENT(TokenEventItem_PackageBanner)

void TokenEventItem_PackageBanner::SetBanner(Found<CSVData::ShopData> shopData, int dataIdx) {
    constexpr int nothingOnOffer = -1;
    currShopData = shopData;
    currDataIdx = dataIdx;
    auto item = shopData ? ShopManager::Instance()->GetShopBase(shopData->category, shopData->id) : nullptr;
    priceTxt->setText(item ? item->StorePriceText() : "");
    // Without a package the banner is looked up under -1, and the picture and text change only if
    // a row is found.
    if (auto banner = CSVDataManager::Instance().GetBannerData(shopData ? shopData->id : nothingOnOffer)) {
        bannerImg->setSprite(banner->GetBannerImage());
        bannerDesc->show(banner->local_banner_desc);
    }
}

void TokenEventItem_PackageBanner::_OnClickBanner() {
    auto shop = ShopManager::Instance();
    // A page without a package ignores the tap.
    if (!shop || !currShopData) return;
    shop->OpenPackagePopupUI(PackageSubscribePathInType::Shop, currShopData);
    UIManager::Instance().Close(E_UIType::TokenEventUI);
}
