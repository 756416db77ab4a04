/*
 * Declares the shop section that pages through banners, choosing its rows in InfoUpdate and
 * filling pages by callback.
 */
#pragma once

#include "game/data/tables/Rows.h"
#include "game/shop/screens/ShopCategoryBase.h"

class InifinityScrollRect;
class NaviDotSystem;

/// The offers that have a banner, one after the other.
class ShopUI_MainBanner : public ShopCategoryBase {
public:
    FIELDS(ShopUI_MainBanner, carousel, banner, naviDotSystem)

    void InfoUpdate() override;
    void Execute(float elapsed) override;

private:
    void _FillBanner(Object& page, int index);

    Ref<InifinityScrollRect> carousel;
    Ref<Object> banner;
    Ref<NaviDotSystem> naviDotSystem;
    // Page indices count into this list, in its sorted order.
    CSVData::Rows<CSVData::ShopBannerData> _banners;
};
