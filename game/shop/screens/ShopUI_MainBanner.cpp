/*
 * Shows a carousel of shop banners whose goods exist and are on sale. InfoUpdate filters and sorts
 * the rows, keeps them in _banners and hands the carousel a callback. Through it _FillBanner draws
 * a page from the row at the given index, so _banners must be set before InitSlot. Execute passes
 * the elapsed time on to the carousel.
 */
#include "game/shop/screens/ShopUI_MainBanner.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "game/data/CSVDataManager.h"
#include "game/data/tables/ShopBannerData.h"
#include "game/data/tables/ShopData.h"
#include "game/events/seasons/screens/InifinityScrollRect.h"
#include "game/framework/localization/LocalFont.h"
#include "game/shop/ShopManager.h"
#include "game/shop/screens/ShopPing.h"
#include "game/ui/widgets/lists/NaviDotSystem.h"

#include <algorithm>

COMPONENT(ShopUI_MainBanner)

void ShopUI_MainBanner::InfoUpdate() {
    const ShopManager& shop = *ShopManager::Instance();
    CSVData::Rows<CSVData::ShopBannerData> banners = CSVDataManager::Instance().ShopBannerData();
    std::erase_if(banners, [&](auto* each) {
        auto row = each->GetShopData();
        return !row || !shop.GetShopBase(row->category, row->id) || !shop.IsOnSale(*row);
    });
    std::ranges::stable_sort(banners, {}, &CSVData::ShopBannerData::priority);
    object().setShown(!banners.empty());
    // The new rows are stored even when they are empty, so banners that come back later differ
    // from them and the carousel is built again. Unchanged rows leave it alone.
    if (std::exchange(_banners, banners) == banners || banners.empty()) return;
    naviDotSystem->InitNaviDat(int(banners.size()));
    carousel->InitSlot(int(banners.size()), *banner, naviDotSystem, {this, &ShopUI_MainBanner::_FillBanner});
}

void ShopUI_MainBanner::Execute(float elapsed) { carousel->Execute(elapsed); }

void ShopUI_MainBanner::_FillBanner(Object& page, int index) {
    const CSVData::ShopBannerData& shown = *_banners[size_t(index)];
    page.find("bannerImg")->get<Image>()->setSprite(shown.GetBannerImage());
    page.find("bannerTitleTxt")->get<LocalFont>()->showPhrase(shown.GetShopData()->GetLocalName());
    page.find("bannerDesc")->get<LocalFont>()->show(shown.local_banner_desc);
    // The click keeps the row itself, not the index, which a later InfoUpdate could give to
    // another offer.
    page.get<Button>()->click.set([this, row = shown.GetShopData()] {
        afterShopPing(*this,
                      [row] { ShopManager::Instance()->OpenPackagePopupUI(PackageSubscribePathInType::Shop, row); });
    });
}
